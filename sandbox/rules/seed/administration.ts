/** Changes of users and permissions. They need a second administrator. */
export interface AdministrationRequest {
  /**
   * These numbers start 1,000,000 above the first one that `Operations` gives out, so the two
   * ranges would meet only after a million requests.
   */
  readonly number: string;
  readonly companyId: string;
  /** Profile id of the person who entered it. */
  readonly creatorId: string;
  readonly type: string;
  readonly name: string;
  /** Users, signers or combinations that the request is about. */
  readonly count: number;
  /**
   * Present when a single new user is created; the change of two users has only its `count`.
   */
  readonly userName?: string;
  readonly daysAgo: number;
}

/**
 * Ordered from newest to oldest by `daysAgo`. The numbers rise in the same direction, so here a
 * higher number means an older request and cannot stand in for the date.
 */
export const ADMINISTRATION: readonly AdministrationRequest[] = [
  {
    number: '6100001',
    companyId: 'C1',
    creatorId: '1006',
    type: 'CREATE_USER',
    name: 'Creación de usuario',
    count: 1,
    userName: 'Elena Rivas Cárdenas',
    daysAgo: 1,
  },
  {
    number: '6100002',
    companyId: 'C1',
    creatorId: '1006',
    type: 'JOINT_SIGNATURE',
    name: 'Firmas conjuntas',
    count: 2,
    daysAgo: 2,
  },
  {
    number: '6100003',
    companyId: 'C3',
    creatorId: '1001',
    type: 'SINGLE_SIGNATURE',
    name: 'Firma única',
    count: 1,
    daysAgo: 3,
  },
  {
    number: '6100004',
    companyId: 'C1',
    creatorId: '1601',
    type: 'JOINT_SIGNATURE',
    name: 'Firmas conjuntas',
    count: 3,
    daysAgo: 4,
  },
  {
    number: '6100005',
    companyId: 'C1',
    creatorId: '1601',
    type: 'SINGLE_SIGNATURE',
    name: 'Firma única',
    count: 12,
    daysAgo: 5,
  },
  {
    number: '6100006',
    companyId: 'C1',
    creatorId: '1601',
    type: 'UPDATE_USER',
    name: 'Modificación de usuarios',
    count: 2,
    daysAgo: 6,
  },
];
