/*
 * Feeds replies of the backend to normalizeStatus and compares the id that comes out. The rows
 * lean on the order of its rules, so moving one rule can change several rows.
 */
import { expect, test } from 'vitest';
import type { KycReply } from '~/api/kyc';
import { normalizeStatus } from './status';

const first = (...codes: number[]) => ({ 1: codes.map((status) => ({ status })) });
const second = (...codes: number[]) => ({ 2: codes.map((status) => ({ status })) });
const known = { verified: true, confirmed: true };

// Of second(3, 4) the last code, 4, counts: rejected. With second(1) neither list of codes
// matches, and tier_1 allows no pending tier, so not_verified is left. An empty record counts as
// code 0, which is pending.
test.each<[string, KycReply]>([
  ['tier_3', { tier: 3, verified: true, pending_tier: 2, verifications: second(4) }],
  ['not_verified', { tier: '3', ...known }],
  ['tier_2', { tier: 2, ...known }],
  ['not_verified', { tier: 2, verified: true, confirmed: false }],
  ['pending_tier_2', { tier: 1, ...known, pending_tier: 2 }],
  ['rejected_tier_2', { tier: 1, ...known, pending_tier: 2, verifications: second(3, 4) }],
  ['not_verified', { tier: 1, ...known, pending_tier: 2, verifications: second(1) }],
  ['tier_1', { tier: 1, ...known, pending_tier: 0, verifications: first(3, 1) }],
  ['pending_tier_1', { tier: null, ...known, pending_tier: 1, verifications: { 1: [{}] } }],
  ['rejected_tier_1', { tier: null, ...known, pending_tier: 1, verifications: first(4) }],
  ['pending_email_verification', { tier: null, verified: null, confirmed: false, pending_tier: 1 }],
  ['not_verified', { verified: null, confirmed: false }],
  ['request_eth_address_verification', { tier: null, verified: false, confirmed: true, verifications: null }],
  ['missing_steps', { tier: null, ...known, pending_tier: null, verifications: first(66) }],
  ['not_verified', { tier: null, ...known, verifications: first(2) }],
])('%s from %j', (id, reply) => expect(normalizeStatus(reply).id).toBe(id));

// Tier 3 and verified would give tier_3, but the applications are read before the first rule, so a
// broken list throws all the same.
test.each([
  undefined,
  '<html>',
  ...[null, [], [null], { status: 1 }].map((list) => ({
    tier: 3,
    verified: true,
    verifications: { 2: list },
  })),
])('%j is no answer', (reply) => {
  expect(() => normalizeStatus(reply as KycReply)).toThrow('cannot be read');
});
