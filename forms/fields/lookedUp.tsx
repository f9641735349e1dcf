import { DropdownFieldEntity, type FormFieldEntity, type Values } from './fields';
import { textOf } from '@/core/wire/replies';
import {
  COUNTRYID_KEY,
  COUNTRYSTATEID_KEY,
  IDPROOFTYPE_ID_KEY,
  MAPCODE_ID_KEY,
  RETAILSEGMENT_ID_KEY,
} from '@/core/wire/vocabulary';
import { InfoRow } from '@/forms/InfoRow';
import {
  categoriesOf,
  countries,
  idProofTypes,
  type Lookup,
  mapCodesOf,
  statesOf,
} from '@/forms/lookups/lookups';
import type { MapCode } from '@/forms/lookups/parsers';
import { type Lookups, retryOf, useLookup } from '@/forms/lookups/useLookup';
import type { Option } from '@/widgets/fields/OptionSheet';
import { Select } from '@/widgets/fields/Select';

/* The three general fields whose options the platform lists elsewhere: category, ID-proof type and map code. */

interface Props {
  field: FormFieldEntity;
  values: Values;
  stored?: Values;
  lookups: Lookups;
  onChange: (changes: Values) => void;
  isDisabled: boolean;
  forView: boolean;
}

/** The list of a field, as far as it has come. */
interface Listing<Entry = Option> {
  options?: readonly Entry[];
  isLoading: boolean;
  onRetry?: () => void;
}

function listFor({ fieldKey }: FormFieldEntity, { userTypeID }: Lookups): Lookup<Option[]> | undefined {
  if (fieldKey === IDPROOFTYPE_ID_KEY) return idProofTypes;
  return fieldKey === RETAILSEGMENT_ID_KEY && userTypeID !== undefined ? categoriesOf(userTypeID) : undefined;
}

export const isLookedUp = (field: FormFieldEntity, lookups: Lookups): boolean =>
  field instanceof DropdownFieldEntity && (field.fieldKey === MAPCODE_ID_KEY || !!listFor(field, lookups));

export function LookedUpField(props: Props) {
  const list = useLookup(props.lookups, listFor(props.field, props.lookups));
  if (props.field.fieldKey !== MAPCODE_ID_KEY)
    return <Listed {...props} options={list.result} isLoading={list.isLoading} onRetry={retryOf(list)} />;
  return props.forView ? <ShownPlace {...props} /> : <Place {...props} />;
}

/** A stored value that is not among the options is shown as it is. */
export const including = (value: string, options: readonly Option[], label = value): readonly Option[] =>
  value.trim() === '' || options.some(({ id }) => id === value)
    ? options
    : [...options, { id: value, label }];

function Listed({ options = [], isLoading, onRetry, ...props }: Props & Listing) {
  const { field, values, onChange, isDisabled, forView } = props;
  const title = { text: field.fieldName };
  const value = field.textIn(values);
  const offered = isLoading ? [] : including(value, options);
  if (forView) {
    const name = offered.find(({ id }) => id === value)?.label ?? (value.trim() && '…');
    return <InfoRow label={title} value={name} />;
  }
  return (
    <Select
      title={title}
      options={offered}
      value={value}
      onChange={(id) => onChange({ [field.fieldKey]: id })}
      isDisabled={isDisabled}
      isLoading={isLoading}
      onRetry={onRetry}
    />
  );
}

const placeIn = (values: Values) =>
  [textOf(values[COUNTRYID_KEY]), textOf(values[COUNTRYSTATEID_KEY])] as const;

/** The map code under the country and the state that narrow its list. Those two are never sent. */
function Place(props: Props) {
  const { values, stored = {}, lookups, onChange, isDisabled } = props;
  const [country, state] = placeIn(values);
  const [storedCountry, storedState] = placeIn(stored);
  const world = useLookup(lookups, countries);
  const states = useLookup(lookups, country.trim() ? statesOf(country) : undefined);
  const code = world.result?.find(({ id }) => id === country)?.code ?? '';
  const hasState = world.result && states.result?.some(({ id }) => id === state);
  const mapCodes = useLookup(lookups, hasState ? mapCodesOf(state, code) : undefined);
  const retry = retryOf(world, states, mapCodes);

  /** What is stored below a place comes back with that place, and with no other. */
  function moveTo(CountryID: string, pickedState?: string) {
    const isStoredCountry = CountryID === storedCountry;
    const CountryStateID = pickedState ?? (isStoredCountry ? storedState : '');
    const isStoredState = isStoredCountry && CountryStateID === storedState;
    // Leaving it out would let the platform keep the one that it has.
    const none = stored.MapCodeID === undefined ? undefined : '';
    onChange({ CountryID, CountryStateID, MapCodeID: isStoredState ? stored.MapCodeID : none });
  }

  // A choice whose list failed looks unchosen, so that picking it again is a retry, as is a press on that list.
  return (
    <>
      <Select
        title={lookups.countryLabel ?? 'AgentManagementScreenStrings.lbl_AgentManagementScreen_Country'}
        options={world.result ?? []}
        value={states.hasFailed ? '' : country}
        onChange={(id) => (id === country ? states.retry() : moveTo(id))}
        isDisabled={isDisabled}
        isLoading={world.isLoading}
        onRetry={world.hasFailed ? retry : undefined}
      />
      <Select
        title={lookups.stateLabel ?? 'AgentManagementScreenStrings.lbl_AgentManagementScreen_State'}
        options={states.result ?? []}
        value={mapCodes.hasFailed ? '' : state}
        onChange={(id) => (id === state ? mapCodes.retry() : moveTo(country, id))}
        isDisabled={isDisabled || !country.trim()}
        isLoading={states.isLoading}
        onRetry={states.hasFailed ? retry : undefined}
      />
      <MapCodeField
        {...props}
        isDisabled={isDisabled || !state.trim()}
        options={mapCodes.result}
        isLoading={[world, states, mapCodes].some(({ isLoading }) => isLoading)}
        onRetry={retry}
      />
    </>
  );
}

/** The map codes among which a stored one has its name. */
export function useShownPlace(lookups: Lookups, values: Values) {
  const [country, state] = placeIn(values);
  const world = useLookup(lookups, country.trim() && state.trim() ? countries : undefined);
  const code = world.result?.find(({ id }) => id === country)?.code;
  const mapCodes = useLookup(lookups, world.result && mapCodesOf(state, code));
  return { options: mapCodes.result, isLoading: world.isLoading || mapCodes.isLoading };
}

function ShownPlace(props: Props) {
  return <MapCodeField {...props} {...useShownPlace(props.lookups, props.values)} />;
}

function MapCodeField({ options = [], ...props }: Props & Listing<MapCode>) {
  const { field, values, stored = {} } = props;
  const value = field.textIn(values);
  const chosen = options.find(({ id }) => id === value);
  // An account keeps the name of its map code too, which serves where the list doesn't.
  const storedName = value === field.textIn(stored) ? textOf(stored.MapCodeName).trim() : '';
  return (
    <>
      <Listed {...props} options={including(value, options, storedName || value)} />
      {Object.entries(chosen?.info ?? {}).map(([text, detail]) => (
        <InfoRow key={text} label={{ text }} value={textOf(detail)} isDetail />
      ))}
    </>
  );
}
