import assert from 'node:assert/strict';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { after, mock, type TestContext } from 'node:test';

import type { Build } from '../../builds/build';
import { localBuildValues } from '../../sandbox/keys.ts';
import { startServer } from '../../sandbox/server.ts';
import type { Person } from '../../sandbox/world/people.ts';
import { buildText } from '../../scripts/build.ts';
import { type Disk, newDisk } from './disk.ts';
import { type NativePhone, startPhone } from './phone.ts';
import { type Bundle, bundle } from './script.ts';
import type { System } from './systems.ts';

/** The platform of a test file, and how scripts are made that speak to it. */
export async function startPlatform() {
  const folder = mkdtempSync(path.join(tmpdir(), 'phones-'));
  const [port, keyPort] = await Promise.all([freePort(), freePort()]);
  mock.method(console, 'log', () => {}); // the sandbox tells of every request
  const { platform, stop } = await startServer({ port, keyPort, folder });
  after(async () => {
    await stop();
    rmSync(folder, { recursive: true });
  });
  const addresses = { HOST: `http://localhost:${port}`, PORT: String(keyPort) };
  const scriptOf = async (system: System, build: string, changes?: Build) =>
    bundle(system, await buildText(build, { ...localBuildValues(folder), ...addresses, ...changes }), folder);
  return { platform, scriptOf };
}

type Platform = Awaited<ReturnType<typeof startPlatform>>['platform'];

/** What people do on their phones. `usual` is the script of those for which a test names no other. */
export function peopleOf(platform: Platform, usual: Bundle) {
  /** A crash or a logged warning fails the test, whenever it comes. */
  function start(context: TestContext, disk: Disk = newDisk(), app = usual) {
    const phone = startPhone(app, disk);
    context.after(() => {
      phone.kill();
      assert.deepEqual(phone.faults, []);
    });
    return phone;
  }

  async function openHome(context: TestContext, person: Person, app = usual, disk = newDisk()) {
    const phone = start(context, disk, app);
    await activate(phone, person);
    await logIn(phone, person);
    return phone;
  }

  async function activate(phone: NativePhone, person: Person) {
    await phone.type('Registered Mobile Number', person.phone);
    await sendPassword(phone, person);
    await phone.press('YES');
    await phone.see('Enter OTP');
    await phone.type('Enter OTP', platform.otpOf(person.phone));
    await phone.press('Next');
    await phone.press('OK');
    await seeRemembered(phone, person);
  }

  return { start, openHome, activate };
}

export async function logIn(phone: NativePhone, person: Person) {
  await seeRemembered(phone, person);
  await sendPassword(phone, person);
}

const seeRemembered = (phone: NativePhone, person: Person) => phone.see(`*****${person.phone.slice(-4)}`);

export async function sendPassword(phone: NativePhone, { password = '' }: Person) {
  await phone.type('Password', password);
  await phone.press('LOGIN');
}

/** The ports are a part of the script, so they have to be known first. */
async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const address = server.address() as AddressInfo;
  await once(server.close(), 'close');
  return address.port;
}
