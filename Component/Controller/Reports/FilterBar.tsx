import { useState } from 'react';
import { Pressable, Text, View, type ViewStyle } from 'react-native';

import { type Filter, type ReportServiceOption, serviceOptions } from './filter';
import { OpenerBox } from './OpenerBox';
import { type Period, periods } from './periods';
import { TransactionHistoryStyle as styles } from './TransactionHistoryStyle';
import { strings } from '@/strings';
import { type Option, OptionSheet } from '@/widgets/fields/OptionSheet';
import type { Label } from '@/widgets/text';

interface Props {
  filter: Filter;
  /** Called for the same choice too: that is how a user tries again. */
  onChoice: (choice: Partial<Filter>) => void;
}

/** The history's choice of service, direction and period. */
export function FilterBar({ filter, onChoice }: Props) {
  const [services] = useState(serviceOptions);
  return (
    <View style={styles.bar}>
      <DropDown
        title="TransactionHistory.lbl_Service"
        choices={services}
        chosen={filter.service}
        optionOf={serviceOption}
        onChoice={(service) => onChoice({ service })}
        style={styles.service}
      />
      {(['In', 'Out'] as const).map((direction) => (
        <Pressable
          key={direction}
          role="button"
          onPress={() => onChoice({ direction })}
          style={styles.direction}
        >
          <Text style={styles.barText}>{strings(`TransactionHistory.${direction}`)}</Text>
        </Pressable>
      ))}
      <DropDown
        title="TransactionHistory.lbl_Period"
        choices={Object.keys(periods) as Period[]}
        chosen={filter.period}
        optionOf={periodOption}
        onChoice={(period) => onChoice({ period })}
        style={styles.period}
      />
    </View>
  );
}

const serviceOption = ({ serviceType, serviceID, name }: ReportServiceOption) => ({
  id: `${serviceType} ${serviceID}`,
  label: name,
});
const periodOption = (period: Period) => ({ id: period, label: strings(`TransactionHistory.${period}`) });

interface DropDownProps<Choice> {
  title: Label;
  choices: readonly Choice[];
  chosen: Choice;
  optionOf: (choice: Choice) => Option;
  onChoice: (choice: Choice) => void;
  style: ViewStyle;
}

function DropDown<Choice>({ title, choices, chosen, optionOf, onChoice, style }: DropDownProps<Choice>) {
  const [isOpen, setOpen] = useState(false);
  function close(id?: string) {
    setOpen(false);
    const choice = choices.find((one) => optionOf(one).id === id);
    if (choice) onChoice(choice);
  }
  return (
    <>
      <OpenerBox
        title={title}
        text={optionOf(chosen).label}
        isOpen={isOpen}
        onPress={() => setOpen(true)}
        style={style}
      />
      {isOpen && (
        <OptionSheet
          title={title}
          options={choices.map(optionOf)}
          value={optionOf(chosen).id}
          onClose={close}
        />
      )}
    </>
  );
}
