import { LATTITUDE_, LONGITUDE_ } from '@/core/account/session';
import { buildValue } from '@/core/config';
import { openAddress } from '@/device/sharing/links';
import { strings } from '@/strings';
import { showAlertDialog } from '@/widgets/dialogs/alerts';

/** Where the map service shows the way from here to a place; nothing in a build that has no such service. */
export function directionsTo(place: string): string {
  const service = buildValue('DirectionsURL');
  return service && `${service}?saddr=${LATTITUDE_},${LONGITUDE_}&daddr=${encodeURIComponent(place)}`;
}

export async function openExternalApp(address: string): Promise<void> {
  if (await openAddress(address)) return;
  await showAlertDialog('ERROR', `Unable to open : ${address}`, strings('globalStrings.lbl_global_ok'));
}
