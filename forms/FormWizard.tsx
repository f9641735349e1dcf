import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsReadingFile } from './fields/DocumentUploader';
import type { FormMaps } from './Form';
import { type FieldExtras, type OpenForm, SectionFields } from './FormFields';
import { pagesOf } from './pages';
import type { OfferedChoice } from './useNewForm';
import { Button, ButtonRow } from '@/widgets/Button';
import { tell } from '@/widgets/dialogs/alerts';
import { useTapShield } from '@/widgets/dialogs/tapShield';
import { Select } from '@/widgets/fields/Select';
import { AwaitedState } from '@/widgets/lists/EmptyState';
import { styles as shared } from '@/widgets/look/styles';
import { Screen } from '@/widgets/Screen';
import { type Label, labelText } from '@/widgets/text';

interface Props extends OpenForm, FieldExtras {
  title: Label;
  bar?: 'beforeLogin';
  choices?: readonly OfferedChoice[];
  /** The next choice, or the form, is on its way. */
  isLoading?: boolean;
  /** Given while the form has failed to load. */
  onRetry?: () => void;
  /** The screen's own content above the first page, and under the last. */
  above?: ReactNode;
  below?: ReactNode;
  lastButton?: Label;
  /** Called when every page has passed, and not again before it has settled. */
  onFinish: (maps: FormMaps) => unknown;
  /** What the arrow and the back key do, where that is more than closing the screen. */
  onBack?: () => void;
}

/** A screen that leads through a form, page by page. Its arrow and the back key leave it from any page. */
export function FormWizard({
  title,
  bar,
  choices = [],
  isLoading = false,
  onRetry,
  above,
  below,
  lastButton = 'globalStrings.btn_global_finish',
  onFinish,
  onBack,
  ...open
}: Props) {
  const { form } = open;
  const pages = pagesOf(form.fieldList);
  const [index, setIndex] = useState(0);
  const [isSending, setSending] = useState(false);
  // No page is left meanwhile, not even for the one before: the field that waits for the file would go.
  const isReadingFile = useIsReadingFile();
  const page = pages[index];
  const [isFirst, isLast] = [index === 0, index === pages.length - 1];

  async function next() {
    const unmade = choices.find(({ value }) => value === '');
    if (unmade) return unmade.missing && tell(labelText(unmade.missing));
    // The pages before it too: the screen may have filled one of their fields since.
    const faults = pages.slice(0, index + 1).map((passed) => form.fault(passed, open.locked));
    const fault = faults.find(Boolean);
    if (fault) {
      setIndex(faults.indexOf(fault));
      return tell(fault);
    }
    if (!page || isSending) return;
    if (!isLast) return setIndex(index + 1);
    setSending(true);
    await Promise.resolve(onFinish(form.maps())).finally(() => setSending(false));
  }

  return (
    // Each page is a screen of its own, which begins at its top.
    <Screen key={index} title={title} bar={bar} onBack={onBack}>
      <Page>
        {isFirst && above}
        {isFirst &&
          choices.map(
            (choice, place) =>
              (place === 0 || choice.options.length > 0) && (
                <Select
                  key={choice.name}
                  title={choice.label}
                  options={choice.options}
                  value={choice.value}
                  onChange={choice.onChange}
                  onRetry={choice.onRetry}
                  isLoading={isLoading && choice.options.length === 0}
                />
              ),
          )}
        {(isLoading || onRetry) && <AwaitedState onRetry={onRetry} />}
        {page && <SectionFields {...open} section={page} />}
        {isLast && below}
        <ButtonRow style={styles.buttons}>
          {!isFirst && (
            <Button
              label="globalStrings.btn_global_back"
              onPress={() => setIndex(index - 1)}
              isDisabled={isReadingFile}
              isSecondary
            />
          )}
          <Button
            label={isLast ? lastButton : 'globalStrings.btn_global_next'}
            onPress={next}
            isDisabled={isReadingFile}
          />
        </ButtonRow>
      </Page>
    </Screen>
  );
}

/** The second tap of a double one on Next must not reach what takes its place, which may be Finish. */
function Page({ children }: { children: ReactNode }) {
  useTapShield();
  return <View style={shared.form}>{children}</View>;
}

const styles = StyleSheet.create({
  buttons: { marginTop: 28 },
});
