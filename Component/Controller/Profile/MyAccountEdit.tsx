import { ProfilePicture } from './ProfilePicture';
import { type AccountKind, ownKind } from '@/core/account/accountKinds';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { TreeRows } from '@/forms/accounts/cards';
import { type EntityEditParams, keepDraft, useDraft } from '@/forms/accounts/drafts';
import { makeUpdateRequest } from '@/forms/accounts/requests';
import type { FormMaps } from '@/forms/Form';
import { FormWizard } from '@/forms/FormWizard';
import { usePlatform } from '@/widgets/platform';

declare module '@/core/routes' {
  interface RouteParams {
    MyAccountEdit: EntityEditParams;
  }
}

/** Change the own account. The view keeps the typing of what has not been saved. */
export function MyAccountEdit({ params, leave }: ScreenProps<'MyAccountEdit'>) {
  const { change } = usePlatform();
  // Accounts of no kind have no EDIT button.
  const kind = ownKind() as AccountKind;
  const record = params.agentInfoEntity;
  const draft = useDraft(kind, params, { userTypeID: kind.userTypeID });

  async function save(maps: FormMaps) {
    const isSaved = await change(() => callPlatform(makeUpdateRequest(kind, record, maps)), {
      refusal: 'leave',
      success: 'MyAccountEditScreenStrings.lbl_MyAccountEditScreen_profile_update_success',
    });
    if (!isSaved) return;
    keepDraft(params.draft);
    leave();
  }

  return (
    <FormWizard
      {...draft}
      title="MyAccountEditScreenStrings.lbl_MyAccountEditScreen_header"
      bar="beforeLogin"
      above={
        <>
          <ProfilePicture kycName={record.KycName} canChange />
          {kind.levels && <TreeRows record={record} />}
        </>
      }
      onFinish={save}
    />
  );
}
