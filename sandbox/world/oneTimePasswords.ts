import { randomUUID } from 'node:crypto';

import { must, type World } from '../operation.ts';
import { randomDigits } from './digits.ts';

/** Sends a one-time password. It takes the place of an earlier one for the same purpose. */
export function sendOtp(world: World, phone: string, purpose: string) {
  const sent = { requestID: randomUUID(), code: randomDigits(6) };
  const others = world.oneTimePasswords.filter((other) => other.phone !== phone || other.purpose !== purpose);
  world.oneTimePasswords = [...others, { ...sent, phone, purpose, confirmed: false }];
  world.sendSms(phone, `Your one-time password is ${sent.code}`);
  return { OTP: sent.code, OTPRequestID: sent.requestID };
}

/** Accepts what was typed, and tells for which phone. */
export function confirmOtp(
  world: World,
  purpose: string,
  { OTP, OTPRequestID }: { readonly OTP: string; readonly OTPRequestID: string },
): string {
  const sent = world.oneTimePasswords.find(({ requestID }) => requestID === OTPRequestID);
  must(sent?.purpose === purpose && sent.code === OTP, 'wrongOtp');
  sent.confirmed = true;
  return sent.phone;
}

/** Takes a confirmed one-time password as leave to do something, once. */
export function spendOtp(world: World, purpose: string, phone: string, OTPRequestID: string) {
  const sent = world.oneTimePasswords.find(({ requestID }) => requestID === OTPRequestID);
  must(sent?.purpose === purpose && sent.phone === phone && sent.confirmed, 'wrongOtp');
  world.oneTimePasswords = world.oneTimePasswords.filter((other) => other !== sent);
}
