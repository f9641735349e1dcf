import { StyleSheet, Text } from 'react-native';

import { Dialog } from './Dialog';
import { useIsLoading } from './loading';
import { liveValue } from '@/core/live';
import { strings } from '@/strings';
import { Button, ButtonRow } from '@/widgets/Button';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';

interface Alert {
  title: string;
  message: string;
  buttons: readonly string[];
  answer: (button: number) => void;
}

/** Alerts wait for each other, and for the page that says that the app is busy. */
const alerts = liveValue<readonly (Alert & { id: number })[]>([]);
let lastId = 0;

/** Shows a message and resolves with the number of the button that was pressed. */
const show = (title: string, message: string, buttons: readonly string[]): Promise<number> =>
  new Promise((resolve) => {
    const alert = {
      id: ++lastId,
      title,
      message,
      buttons,
      answer(button: number) {
        alerts.set(alerts.get().filter((other) => other !== alert));
        resolve(button);
      },
    };
    alerts.set([...alerts.get(), alert]);
  });

const titles = {
  warning: 'globalStrings.lbl_global_warning',
  success: 'globalStrings.lbl_global_success',
} as const;

/** Tells the user something. Resolves when it has been read. */
export async function tell(message: string, title?: keyof typeof titles): Promise<void> {
  await show(title ? strings(titles[title]) : '', message, [strings('globalStrings.lbl_global_ok')]);
}

/** Asks the user with up to two buttons. True when it was the first one, which stands last. */
export const showAlertDialog = async (
  title: string,
  message: string,
  first: string,
  second?: string,
): Promise<boolean> => (await show(title, message, second ? [second, first] : [first])) === (second ? 1 : 0);

/** Where the alerts of the whole app appear. */
export function SystemAlerts() {
  const [alert] = alerts.use();
  const isLoading = useIsLoading();
  // Each opens anew: on a card that stayed, the next would be answered by a second tap or Enter.
  return alert && !isLoading ? <AlertCard key={alert.id} {...alert} /> : null;
}

export const AlertCard = ({ title, message, buttons, answer }: Alert) => (
  <Dialog label={title || message}>
    {title !== '' && <Text style={styles.title}>{title}</Text>}
    <Text style={styles.message}>{message}</Text>
    <ButtonRow>
      {buttons.map((button, index) => (
        <Button
          key={button}
          label={{ text: button }}
          isSecondary={index < buttons.length - 1}
          onPress={() => answer(index)}
        />
      ))}
    </ButtonRow>
  </Dialog>
);

const styles = StyleSheet.create({
  title: {
    marginBottom: 10,
    fontSize: scaled(18),
    fontWeight: 'bold',
    textAlign: 'center',
    color: AppColors.primary_color,
  },
  message: { fontSize: scaled(14), textAlign: 'center', color: AppColors.dark_gray_color },
});
