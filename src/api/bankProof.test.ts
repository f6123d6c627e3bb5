/*
 * Shows what `readProof` makes of the bank's text: 1 with a trade number proves, 0 refuses, and
 * the other inputs, even broken JSON, leave the proof empty.
 */
import { expect, it } from 'vitest'
import { readProof } from './bankProof'

it.each([
  { text: '{"useStatus":1,"tradeNo":"T1"}', proof: { tradeNo: 'T1' } },
  { text: '{"useStatus":"1"}', proof: {} },
  { text: '{"useStatus":0,"tradeNo":"T1"}', proof: { isRefused: true, tradeNo: 'T1' } },
  { text: '{"tradeNo":"T1"}', proof: {} },
  { text: 'null', proof: {} },
  { text: 'busy', proof: {} },
  { text: null, proof: {} },
])('the bank’s $text counts as $proof', ({ text, proof }) => {
  expect(readProof(text)).toEqual(proof)
})
