export { MultiStateTransferWatch } from './MultiStateTransferWatch';
export { TransferNotices } from './TransferNotices';
export { TransferRecordSchema, type TransferRecord } from './transferApi';
