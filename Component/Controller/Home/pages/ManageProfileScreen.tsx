import { Screen } from '@/widgets/Screen';

export const ManageProfileScreen = () => (
  <Screen title={{ text: 'Manage Profile Screen' }} bar="beforeLogin">
    {null}
  </Screen>
);
