import { ALGO_RSA, PORT, SOCKET_HOST } from '@/core/config';
import { isKey } from '@/core/wire/cipher';
import { TCPConnection } from '@/core/wire/native';
import { getEncKey } from '@/core/wire/operations';
import { isAccepted, type Members, membersOf, type Reply, textOf } from '@/core/wire/replies';
import { METHODNAME, RESPONSE_CODE_VALUE_TCP_999 } from '@/core/wire/vocabulary';
import { strings } from '@/strings';

/** Fetches the keys of a phone number, with what the platform answered to its one-time password. */
export async function exchangeKeys(
  phone: string,
  { ActivationRequestID, ActivationCode }: Reply,
): Promise<Reply> {
  const request = {
    [METHODNAME]: getEncKey.MethodName,
    [getEncKey.Phone]: phone,
    [getEncKey.ActivationRequestID]: ActivationRequestID,
    [getEncKey.ActivationCode]: ActivationCode,
  };
  return getKeyResponse(await sendSocketrequest(JSON.stringify(request)));
}

const sendSocketrequest = (request: string): Promise<string> =>
  TCPConnection.sendSocketRequest(SOCKET_HOST, PORT, ALGO_RSA, request, getEncKey.MethodName);

/**
 * Reads the answer of the key service. A success without two usable keys is a failure: nobody could ever log in. So is
 * an answer without a code, which would leave the user without a word.
 */
function getKeyResponse(text: string): Reply {
  const members = membersOf(text);
  const isWhole = [getEncKey.EncryptionKey, getEncKey.SignKey].every((key) => isKey(textOf(members[key])));
  const isUsable = isAccepted(members) ? isWhole : textOf(members.ResponseCode) !== '';
  const { ResponseCode, ResponseDescription } = isUsable ? members : noKeys();
  return {
    ...members,
    ResponseCode: textOf(ResponseCode),
    ResponseDescription: textOf(ResponseDescription),
    outcome: 'answered',
  };
}

const noKeys = (): Members => ({
  ResponseCode: RESPONSE_CODE_VALUE_TCP_999,
  ResponseDescription: strings('globalStrings.msg_global_server_key_generation_failed'),
});
