/** How round surfaces are. Those of controls have 4 px. */
export const corners = { card: '8px', sheet: '16px 16px 0 0' } as const;
