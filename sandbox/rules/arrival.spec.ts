/*
 * Runs `arrivalOf` over a table of sending moments, for deferred transfers and for those through
 * the central bank, and compares each answer with the expected text.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { arrivalOf } from './arrival.ts';

const DEFERRED = { kind: 'TRANSFER_CCE_NEW', details: { movementType: 'B' } } as const;
const CENTRAL_BANK = { kind: 'TRANSFER_BCR' } as const;

test('money for another bank arrives when the receipt says', () => {
  // 2026-03-04 is a Wednesday.
  for (const [way, sent, arrives] of [
    [DEFERRED, '2026-03-04T10:15:00', '2026-03-04 14:45:00'],
    [DEFERRED, '2026-03-04T13:00:00', '2026-03-04 16:45:00'],
    [DEFERRED, '2026-03-04T23:30:00', '2026-03-05 09:30:00'],
    [DEFERRED, '2026-03-06T15:00:00', '2026-03-09 09:30:00'],
    [DEFERRED, '2026-03-07T10:15:00', '2026-03-09 14:45:00'],
    [CENTRAL_BANK, '2026-03-04T10:15:00', '2026-03-04 10:15:00'],
    [CENTRAL_BANK, '2026-03-04T08:00:00', '2026-03-05 09:30:00'],
    [CENTRAL_BANK, '2026-03-08T10:15:00', '2026-03-09 09:30:00'],
  ] as const) {
    // The offset pins each moment to Lima, whatever the machine's zone. Without an `end`,
    // `createdAt` counts as the sending time.
    assert.equal(arrivalOf({ ...way, createdAt: Date.parse(`${sent}-05:00`) }), arrives);
  }
});
