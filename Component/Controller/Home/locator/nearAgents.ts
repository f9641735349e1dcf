import { AccessTypeEnum, accessType } from '@/core/enums';
import { words } from '@/core/values/words';
import { NearAgents } from '@/core/wire/operations';
import { entriesOf, isAccepted, type Members, type Reply, textOf } from '@/core/wire/replies';
import { METHODNAME } from '@/core/wire/vocabulary';
import type { Position } from '@/device/places/location';
import type { Pin, Region } from '@/device/places/mapTypes';

const fields =
  words(`Latitude Longitude Address1 Address2 FirstName LastName MerchantCode Phone City AccountName
  CategoryName`);

export type NearAgentInfo = Readonly<Record<(typeof fields)[number], string>>;

/** Asks for the agents around the phone's position, which every request tells. */
export const makeRequestJSONGetNearAgents = (): Members => ({
  [METHODNAME]: NearAgents.MethodName,
  [NearAgents.Distance]: '100',
  [NearAgents.UserType]: accessType() === AccessTypeEnum.subscriber ? '2' : '1',
  [NearAgents.WalletType]: '1',
});

export function parseData(reply: Reply): NearAgentInfo[] {
  const agents = isAccepted(reply) ? entriesOf(reply, NearAgents.LatitudeList) : undefined;
  return (agents ?? []).map(
    (agent) =>
      Object.fromEntries(
        fields.map((field) => [field, textOf(agent[`${field}List`]).trim()]),
      ) as NearAgentInfo,
  );
}

export const nameOf = ({ FirstName, LastName }: NearAgentInfo): string => `${FirstName} ${LastName}`;

/** A map can't draw a pin without a place. */
export const isPlaced = ({ Latitude, Longitude }: NearAgentInfo): boolean =>
  [Latitude, Longitude].every((degrees) => degrees !== '' && Number.isFinite(Number(degrees)));

/** The pins of agents at one spot stand a little apart. */
export const pinOf = (agent: NearAgentInfo, place: number): Pin => ({
  latitude: Number(agent.Latitude) + place * 0.000_01,
  longitude: Number(agent.Longitude) + place * 0.000_01,
  title: nameOf(agent),
  description: agent.AccountName,
});

const world: Region = { latitude: 0, longitude: 0, latitudeDelta: 120, longitudeDelta: 120 };

/**
 * What the map shows at first: the nearest agents, but no more than a degree, and the phone in the middle. While nobody
 * knows where that is, an agent takes its place.
 */
export function regionAround(here: Position | undefined, pins: readonly Pin[]): Region {
  const middle = here ?? pins[0];
  if (!middle) return world;
  const { latitude, longitude } = middle;
  const distances = pins
    .map((pin) => Math.max(Math.abs(pin.latitude - latitude), Math.abs(pin.longitude - longitude)))
    .sort((one, other) => one - other);
  const reach = distances[9] ?? distances.at(-1) ?? 1;
  const span = Math.min(Math.max(2.5 * reach, 0.01), 1);
  return { latitude, longitude, latitudeDelta: span, longitudeDelta: span };
}
