import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { PERMISSION_MODULE } from '@shared/tables/permission-module.constants';
import { TITLE_TYPE_TRANSFER, type TransferType } from '@shared/tables/transfer-types.constants';

interface TransferKindView {
  /** Permission for this type of transfer. */
  readonly permission: string;
  readonly title: string;
  /** End of "No tienes transferencias …". */
  readonly msgNoTransfer: string;
  readonly history: string;
  /** Key of its list in the store, and the code for loading it. */
  readonly list: 'third' | 'own' | 'abroad';
  readonly validate: '1' | '2' | '3';
}

const { title, msgNoTransfer } = TITLE_TYPE_TRANSFER;

/** Texts, permissions and pages of each type of transfer, by its code. */
export const TRANSFER_KINDS: Readonly<Record<TransferType['code'], TransferKindView>> = {
  THIRD: {
    permission: PERMISSION_MODULE.THIRD_TRANSFER,
    title: title.third,
    msgNoTransfer: msgNoTransfer.third,
    history: `${transferRoutesConst.path}/third${transferRoutesConst.history.fullPath}`,
    list: 'third',
    validate: '1',
  },
  OWN: {
    permission: PERMISSION_MODULE.OWN_TRANSFER,
    title: title.own,
    msgNoTransfer: msgNoTransfer.own,
    history: `${transferRoutesConst.path}/own${transferRoutesConst.history.fullPath}`,
    list: 'own',
    validate: '2',
  },
  ABROAD: {
    permission: PERMISSION_MODULE.ABROAD_TRANSFER,
    title: title.abroad,
    msgNoTransfer: msgNoTransfer.abroad,
    history: transferAbroadRoutesConst.history.fullPath,
    list: 'abroad',
    validate: '3',
  },
};
