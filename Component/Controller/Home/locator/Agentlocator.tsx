import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { directionsTo, openExternalApp } from './directions';
import {
  isPlaced,
  makeRequestJSONGetNearAgents,
  nameOf,
  type NearAgentInfo,
  parseData,
  pinOf,
  regionAround,
} from './nearAgents';
import { LATTITUDE_, LONGITUDE_, setPosition } from '@/core/account/session';
import { type ScreenProps, useOnOpen } from '@/core/navigation';
import { messageOf } from '@/core/values/errors';
import { callPlatform } from '@/core/wire/calls';
import { currentPosition, mayLocate } from '@/device/places/location';
import { PinMap } from '@/device/places/map';
import { callNumber } from '@/device/sharing/links';
import { strings } from '@/strings';
import { Button, ButtonRow } from '@/widgets/Button';
import { tell } from '@/widgets/dialogs/alerts';
import { AppColors } from '@/widgets/look/palette';
import { scaled } from '@/widgets/look/sizes';
import { usePlatform } from '@/widgets/platform';
import { shareMessage } from '@/widgets/receipts/sharing';
import { Screen } from '@/widgets/Screen';

/** How long a search waits for the position, also while nobody answers a browser that asks whether it may tell it. */
const PATIENCE = 2000;

/** The agents around the phone, and the ways to reach each of them. */
export function Agentlocator({ goHome }: ScreenProps<'Agentlocator'>) {
  const { ask } = usePlatform();
  const [agents, setAgents] = useState<readonly NearAgentInfo[]>([]);
  const [chosen, setChosen] = useState<NearAgentInfo>();
  const [here, setHere] = useState(lastPosition);
  const [hasFailed, setFailed] = useState(false);

  async function search() {
    setFailed(false);
    const reply = await ask(async () => {
      await mayLocate().catch(() => {}); // whatever hinders it hinders the position too, and is told then
      // The platform looks around the position that the request tells.
      const located = locate().then(() => setHere(lastPosition()));
      await Promise.race([located, new Promise((done) => setTimeout(done, PATIENCE))]);
      return callPlatform(makeRequestJSONGetNearAgents());
    });
    setFailed(!reply);
    if (reply) setAgents(parseData(reply).filter(isPlaced));
  }
  useOnOpen(search);

  const pins = useMemo(() => agents.map(pinOf), [agents]);
  const region = useMemo(() => regionAround(here, pins), [here, pins]);
  return (
    <Screen
      title="agentLocatorStrings.lbl_title_header"
      scroll={false}
      onBack={goHome}
      button={hasFailed ? 'globalStrings.btn_try_again' : undefined}
      onButton={search}
    >
      <PinMap
        region={region}
        pins={pins}
        onPress={(pin) => setChosen(pin === undefined ? undefined : agents[pin])}
      />
      {chosen && <AgentCard agent={chosen} />}
    </Screen>
  );
}

async function locate() {
  try {
    setPosition(await currentPosition());
  } catch (error) {
    void tell(`Error: Are location services on?\n${messageOf(error)}`);
  }
}

/** The last known one, if the phone has told any since the app started. */
const lastPosition = () =>
  typeof LATTITUDE_ === 'number' && typeof LONGITUDE_ === 'number'
    ? { latitude: LATTITUDE_, longitude: LONGITUDE_ }
    : undefined;

function AgentCard({ agent }: { agent: NearAgentInfo }) {
  const directions = directionsTo(`${agent.Latitude},${agent.Longitude}`);
  const address = `${agent.Address1} ${agent.Address2}`.trim();
  const message = [nameOf(agent), agent.Phone, directions].join(' \n ');
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{nameOf(agent)}</Text>
      <Text style={styles.line}>{agent.Phone}</Text>
      <Text style={styles.line}>{address || `${strings('AgentLocator.lbl_Address')}N/A`}</Text>
      <ButtonRow style={styles.buttons}>
        {directions !== '' && (
          <Button
            label="AgentLocator.btn_Direction"
            onPress={() => void openExternalApp(directions)}
            style={styles.button}
          />
        )}
        <Button
          label="AgentLocator.btn_Call"
          onPress={() => void callNumber(agent.Phone)}
          style={styles.button}
        />
        <Button
          label="AgentLocator.btn_Share"
          onPress={() => void shareMessage(message, strings('agentLocatorStrings.lbl_title_header'))}
          style={styles.button}
        />
      </ButtonRow>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    left: 12,
    padding: 16,
    borderRadius: 5,
    backgroundColor: AppColors.white_color,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.3)',
  },
  name: { fontSize: scaled(16), fontWeight: 'bold', color: AppColors.primary_color },
  line: { marginTop: 4, fontSize: scaled(14), color: AppColors.dark_gray_color },
  buttons: { gap: 8, marginTop: 14 },
  button: { flex: 1, paddingHorizontal: 4 },
});
