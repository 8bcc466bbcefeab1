/** What the refunds view explains, by the place of its "More information". */
export const REFUND_INFO = {
  refunds: {
    title: 'About Refunds',
    body: 'Deposits that you have not used yet can be sent back to the payment method that they came from. Refund them before you withdraw the rest of your balance.',
  },
  processing: {
    title: 'When Your Refund Arrives',
    body: 'A refund leaves your balance at once. Your bank or wallet may take several business days to show it.',
  },
} as const;

export type RefundInfoType = keyof typeof REFUND_INFO;
