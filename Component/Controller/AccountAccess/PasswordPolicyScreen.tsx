import english from '@/Component/Resources/html/password_policy.html';
import french from '@/Component/Resources/html/password_policy_fr.html';
import { WebPage } from '@/device/window/webPage';
import { useLanguage } from '@/strings';
import { Screen } from '@/widgets/Screen';

/** Which passwords and MPINs the app takes. */
export const PasswordPolicyScreen = () => (
  <Screen title={{ text: 'Password Policy' }} bar="beforeLogin" scroll={false}>
    <WebPage title="Password Policy" page={useLanguage() === 'fr' ? french : english} />
  </Screen>
);
