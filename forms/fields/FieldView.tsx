import { useState } from 'react';

import { DocumentUploader } from './DocumentUploader';
import {
  DateFieldEntity,
  DateTimeFieldEntity,
  DecimalFieldEntity,
  DocumentFieldEntity,
  DropdownFieldEntity,
  type FormFieldEntity,
  MultiSelectFieldEntity,
  NumberFieldEntity,
  RadioFieldEntity,
  type Values,
} from './fields';
import { including, isLookedUp, LookedUpField } from './lookedUp';
import { MultiSelectDialog } from './MultiSelectDialog';
import { MAX_LENGTH_OTHERFIELD } from '@/core/config';
import { rewriteDate } from '@/core/values/dates';
import { textOf } from '@/core/wire/replies';
import { InfoRow } from '@/forms/InfoRow';
import type { Lookups } from '@/forms/lookups/useLookup';
import { AppTextField } from '@/widgets/fields/AppTextField';
import { DateField } from '@/widgets/fields/DateField';
import { PickField } from '@/widgets/fields/PickField';
import { RadioGroup } from '@/widgets/fields/RadioGroup';
import { Select } from '@/widgets/fields/Select';

/** What the form of an account adds to its fields. */
interface Surroundings {
  /** Only general fields are looked up. */
  lookups?: Lookups;
  stored?: Values;
  /** Where a document lies that the platform has. */
  addressOf?: (fieldKey: string, fileName: string) => string;
}

interface Props<Field = FormFieldEntity> {
  field: Field;
  values: Values;
  /** Called with the values that change. */
  onChange?: (changes: Values) => void;
  /** In "edit" only what the server marks as editable can be changed; "view" shows a label and a value. */
  mode?: 'create' | 'edit' | 'view';
  isLocked?: boolean;
  /** A field that stands alone has no lookups, takes no document and has no box for "other". */
  within?: Surroundings;
}

type Control<Field> = Props<Field> & {
  onChange: (changes: Values) => void;
  isDisabled: boolean;
  forView: boolean;
};

/** A field of any class, as the control that fills it. */
export function FieldView({ field, onChange = () => {}, mode = 'create', isLocked = false, ...rest }: Props) {
  const { values, within } = rest;
  const isDisabled = isLocked || (mode === 'edit' && !field.isEditable);
  const control = { ...rest, onChange, isDisabled, forView: mode === 'view' };
  const title = { text: field.fieldName };
  const set = (value: string) => onChange({ [field.fieldKey]: value });

  if (within?.lookups && isLookedUp(field, within.lookups))
    return <LookedUpField {...control} field={field} lookups={within.lookups} stored={within.stored} />;
  if (field instanceof DocumentFieldEntity) return within ? <Document {...control} field={field} /> : null;
  if (field instanceof DropdownFieldEntity) return <Dropdown {...control} field={field} />;
  if (mode === 'view') return <InfoRow label={title} value={field.shown(values)} />;
  if (field instanceof MultiSelectFieldEntity) return <MultiSelect {...control} field={field} />;
  if (field instanceof RadioFieldEntity) {
    const value = field.chosen(values)?.id ?? '';
    return (
      <RadioGroup
        title={title}
        options={field.arrFields}
        value={value}
        onChange={set}
        isDisabled={isDisabled}
        isStacked
      />
    );
  }
  if (field instanceof DateFieldEntity) {
    const { startDate, endDate } = field.bounds();
    return (
      <DateField
        title={title}
        mode={field instanceof DateTimeFieldEntity ? 'datetime' : 'date'}
        value={field.shown(values)}
        onChange={(text) => set(rewriteDate(text, field.sentAs) ?? text)}
        earliest={startDate}
        latest={endDate}
        isDisabled={isDisabled}
      />
    );
  }
  return (
    <AppTextField
      title={title}
      value={field.textIn(values)}
      onChangeText={set}
      type={
        field instanceof DecimalFieldEntity
          ? 'decimal-pad'
          : field instanceof NumberFieldEntity
            ? 'numeric'
            : 'default'
      }
      editable={!isDisabled}
    />
  );
}

function Dropdown({ field, values, onChange, isDisabled, forView, within }: Control<DropdownFieldEntity>) {
  const title = { text: field.fieldName };
  const value = field.chosen(values)?.id ?? field.textIn(values);
  const other = within &&
    field.isOther(values) && { title: { text: field.shown(values) }, value: textOf(values[field.otherKey]) };
  return forView ? (
    <>
      <InfoRow label={title} value={field.shown(values)} />
      {other && <InfoRow label={other.title} value={other.value} isDetail />}
    </>
  ) : (
    <>
      <Select
        title={title}
        options={including(value, field.arrFields)}
        value={value}
        onChange={(id) => onChange(field.pick(id))}
        isDisabled={isDisabled}
      />
      {other && (
        <AppTextField
          {...other}
          onChangeText={(text) => onChange({ [field.otherKey]: text })}
          maximumLength={MAX_LENGTH_OTHERFIELD}
          editable={!isDisabled}
        />
      )}
    </>
  );
}

function MultiSelect({ field, values, onChange, isDisabled }: Control<MultiSelectFieldEntity>) {
  const [isOpen, setOpen] = useState(false);
  const chosen = field.chosen(values);
  return (
    <>
      <PickField
        title={{ text: field.fieldName }}
        value={field.shown(values)}
        icon="ic_keyboard_arrow_down_24px"
        isOpen={isOpen}
        isDisabled={isDisabled}
        onPress={() => setOpen(true)}
      />
      {isOpen && (
        <MultiSelectDialog
          title={field.fieldName}
          items={chosen.reduce((options, { id }) => including(id, options), field.arrFields)}
          selectedItem={chosen}
          onPressConfirmPress={(selected) => {
            setOpen(false);
            onChange(field.pick(selected));
          }}
          onPressCancelPress={() => setOpen(false)}
        />
      )}
    </>
  );
}

/** A document can be replaced whatever the server says of its field. */
function Document({ field, values, onChange, forView, within }: Control<DocumentFieldEntity>) {
  if (forView && field.shown(values) === '') return <InfoRow label={{ text: field.fieldName }} value="" />;
  return (
    <DocumentUploader
      objDocument={field}
      attachment={field.attachment(values)}
      fileServerUrl={within?.addressOf?.(field.fieldKey, field.textIn(values))}
      onChange={(attachment) => onChange({ [field.fieldKey]: attachment })}
      forView={forView}
    />
  );
}
