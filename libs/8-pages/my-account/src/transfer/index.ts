export { MultiStateTransferWatch } from './MultiStateTransferWatch';
export { TransferNotices } from './TransferNotices';
export { TransferRecordSchema } from './transferApi';
