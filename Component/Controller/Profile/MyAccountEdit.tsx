import { ProfilePicture } from './ProfilePicture';
import { type AccountKind, ownKind } from '@/core/account/accountKinds';
import { handBack, type ReturnData } from '@/core/handOver';
import type { ScreenProps } from '@/core/navigation';
import { callPlatform } from '@/core/wire/calls';
import { TreeRows } from '@/forms/accounts/cards';
import { type EntityEditParams, useDraft } from '@/forms/accounts/drafts';
import { makeUpdateRequest } from '@/forms/accounts/requests';
import type { FormMaps } from '@/forms/Form';
import { FormWizard } from '@/forms/FormWizard';
import { useOperation } from '@/widgets/useOperation';

declare module '@/core/routes' {
  interface RouteParams {
    MyAccountEdit: EntityEditParams & { returnData: ReturnData };
  }
}

/** Change the own account. The view confirms what has been saved, and keeps the typing of what has not. */
export function MyAccountEdit({ params, leave }: ScreenProps<'MyAccountEdit'>) {
  const run = useOperation();
  // Accounts of no kind have no EDIT button.
  const kind = ownKind() as AccountKind;
  const record = params.agentInfoEntity;
  const draft = useDraft(kind, params, { userTypeID: kind.userTypeID });

  async function save(maps: FormMaps) {
    const reply = await run(() => callPlatform(makeUpdateRequest(kind, record, maps)), {
      refusal: 'leave',
      // Whoever left the waiting page could type on, and would be told that this was saved too.
      holds: true,
    });
    if (!reply) return;
    handBack(params.returnData);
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
