import { InternalModuleEnum } from '@/core/enums';
import { operation } from '@/core/wire/calls';
import {
  GetIDProofType,
  getNonRegisterTokenRedeem,
  getRedeemTokenConfirmJSON,
  getTokenDetails,
} from '@/core/wire/operations';
import { listOf, type Members, reader, textOf } from '@/core/wire/replies';
import { ACCESS_ID } from '@/core/wire/vocabulary';
import { idProofTypes } from '@/forms/lookups/lookups';

/* What the three screens of a token's cash-out say to the platform, and read from it. */

/** Whose token is being paid out. Whoever knows the token can have its money, so this travels concealed. */
export interface Redemption {
  token: string;
  receiverPhone: string;
  /** As the sender gave it. */
  receivername: string;
}

/** Who stands at the counter, as the agent has read it from their document. */
export interface Receiver {
  receiverName: string;
  /** The name of the kind of document. */
  receiverIDType: string;
  receiverIDNumber: string;
}

const service = { Service: String(InternalModuleEnum.tokenRedeem), ServiceType: '' };

export const makeRequestJSONCallTokenDetails = (Phone: string, Token: string) =>
  operation(getTokenDetails.MethodName, { Phone, Token, ...service });

/** Here alone the platform takes the kind of document by its position in the list, so their ids play no part. */
export const documentKinds = {
  ...idProofTypes,
  read: (reply: Members) =>
    listOf(reply[GetIDProofType.IDProofTypeName]).map((name, place) => ({
      id: String(place),
      label: textOf(name),
    })),
};

export const makeRequestJSONNonRegisterRedeemToken = (
  redemption: Redemption,
  { receiverName, receiverIDNumber }: Receiver,
  position: number,
  MPin: string,
) => ({ ...tokenRedeem(redemption, receiverName, position, receiverIDNumber), MPin });

/** Without an MPIN the same operation only sends a new one-time password. */
export const makeRequestJSONResendOTP = (redemption: Redemption, receiver: Receiver) =>
  tokenRedeem(redemption, redemption.receivername, receiver.receiverIDType, receiver.receiverIDNumber);

const tokenRedeem = (
  { receiverPhone: Phone, token: Token }: Redemption,
  ReceiverName: string,
  ReceiverIDType: string | number,
  ReceiverIDNumber: string,
) =>
  operation(getNonRegisterTokenRedeem.MethodName, {
    Phone,
    ReceiverName,
    ReceiverIDType,
    ReceiverIDNumber,
    Token,
    ...service,
    TransactionID: '',
  });

export const makeRequestJSONRedeemTokenConfirm = (OTP: string, TransactionID: string, receiver: Receiver) =>
  operation(getRedeemTokenConfirmJSON.MethodName, {
    OTP,
    TransactionID,
    ReceiverIDNumber: receiver.receiverIDNumber,
    ReceiverIDType: receiver.receiverIDType,
    ReceiverName: receiver.receiverName,
    ...service,
  });

export const getTokenDetailsResponse = reader({
  receiverName: getTokenDetails.ReceiverName,
  receiverPhone: getTokenDetails.ReceiverPhone,
  transactionFee: getTokenDetails.TransactionFee,
  tokenAmount: getTokenDetails.TokenAmount,
});

export const getNonRegisterRedeemTokenResponse = reader({ transactionID: ACCESS_ID });

export const getRedeemTokenConfirmResponse = reader({
  walletName: getRedeemTokenConfirmJSON.WalletName,
  accessID: ACCESS_ID,
  transactionFee: getRedeemTokenConfirmJSON.TransactionFee,
  requestDateTime: getRedeemTokenConfirmJSON.RequestDateTime,
  balance: getRedeemTokenConfirmJSON.Balance,
});
