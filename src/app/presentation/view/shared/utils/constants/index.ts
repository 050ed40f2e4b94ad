/* For readers outside this folder. Inside it, import from the files: a table may be built from another at load. */
export * from './date-format.constants';
export * from './session.constants';
export * from './storage-keys.constants';
