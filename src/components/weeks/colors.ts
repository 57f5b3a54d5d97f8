/** The browns and oranges that set a week with a notice apart from the others. */
export const NOTICE_COLORS = {
  ink: '#7D4604',
  icon: '#B25B28',
  word: '#EE8607',
  ground: '#FEF8F1',
} as const;
