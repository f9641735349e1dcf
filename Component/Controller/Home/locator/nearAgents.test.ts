import { regionAround } from './nearAgents';

test('while nobody knows where the phone is, the map shows agents, or else no place in particular', () => {
  const dakar = { latitude: 14.69, longitude: -17.44, title: 'Omar Sow', description: '' };
  expect(regionAround(undefined, [dakar])).toMatchObject({ latitude: 14.69, longitude: -17.44 });
  expect(regionAround(undefined, []).latitudeDelta).toBeGreaterThan(90);
});
