import { mpinChecks } from './checks';
import { sendWords } from './words';
import { labelText } from '@/widgets/text';

test('who types a short MPIN reads how long it has to be in this build', () => {
  const alerts = mpinChecks('1357', sendWords).flatMap(([fails, text]) => (fails ? labelText(text) : []));
  expect(alerts).toEqual([expect.stringContaining(' 6 ')]);
});
