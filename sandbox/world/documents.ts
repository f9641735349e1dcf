import { MD5 } from '../../core/wire/encoding.ts';
import { object, type World } from '../operation.ts';
import { type Pages, type Person, type UserType, userTypeOf } from './people.ts';

const folders: { readonly [Type in UserType]: string } = {
  '1': 'AgentDocs',
  '2': 'SubscriberDocs',
  '3': 'MerchantDocs',
  '4': 'MnobranchDocs',
  '5': 'EnterpriseDocs',
  '6': 'BankDocs',
};

/**
 * Keeps what somebody uploaded with a form, under the addresses that the app works out from the stored file
 * names. The general page, "0", wraps its file names once more.
 */
export function keepDocuments(world: World, person: Person, files: Pages) {
  const userType = userTypeOf(person);
  // The app knows no number of an enterprise's own, and looks under that of its profile.
  const owner = userType === '5' ? person.profile : person.id;
  for (const [category, page] of Object.entries(files)) {
    for (const [field, content] of Object.entries(page)) {
      const stored = (category === '0' ? person.general : person.categories[category])?.[field];
      const name = object(stored) ? stored.FileName : stored;
      const digest = MD5([owner, category, field].join('_'));
      world.documents[`${folders[userType]}/${digest}_${String(name)}`] = String(content);
    }
  }
}
