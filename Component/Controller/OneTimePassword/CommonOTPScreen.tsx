import type { Moves } from '@/core/navigation';
import { OtpDialog } from '@/widgets/dialogs/OtpDialog';

// The one-time-password dialogs as routes of their own. Payments draw the dialog themselves.
export const CommonOTPScreen = ({ leave }: Moves) => <OtpDialog onCode={leave} onClose={leave} />;
export const CommonOTPScreenWithText = ({ leave }: Moves) => (
  <OtpDialog boxes={1} onCode={leave} onClose={leave} />
);
export const GetMoneyOTPScreen = ({ leave }: Moves) => (
  <OtpDialog onCode={leave} onResend={leave} onClose={leave} />
);
