import { getRequestUniqueID } from './phone';

test('no two requests share a number, whatever the clock does', () => {
  const clock = jest.spyOn(Date, 'now');
  const numbers = [1000, 1000, 1000, 500, 1001, 2000].map((time) => {
    clock.mockReturnValue(time);
    return getRequestUniqueID();
  });
  expect(numbers).toEqual([1000, 1001, 1002, 1003, 1004, 2000]);
});
