/** Whose phone credit can be had. */
export const PHONE_OPERATORS = ['Telkomsel', 'Indosat', 'XL', '3 Three'] as const;
export type PhoneOperator = (typeof PHONE_OPERATORS)[number];
