import { Screen } from '@/widgets/Screen';

export const LanguageScreen = () => (
  <Screen title={{ text: 'Language Screen' }} bar="beforeLogin">
    {null}
  </Screen>
);
