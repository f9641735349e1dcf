import { isOption, type Lead, type Options, optionTexts } from './onboardingOptions';
import { strings } from '@/strings';
import { OptionSheet } from '@/widgets/fields/OptionSheet';
import type { Label } from '@/widgets/text';

interface Props {
  title: Label;
  options: Options;
  /** Called with nothing when the user leaves the sheet. */
  onChoose: (lead?: Lead) => void;
}

/** Asks what to do with the accounts of a kind. */
export const OnboardingSheet = ({ title, options, onChoose }: Props) => (
  <OptionSheet
    // The next question opens anew: on a sheet that stayed, a second tap would answer it.
    key={Object.keys(options).join()}
    title={title}
    options={Object.keys(options)
      .filter(isOption)
      .map((id) => ({ id, label: strings(optionTexts[id]) }))}
    onClose={(id = '') => onChoose(isOption(id) ? options[id] : undefined)}
  />
);
