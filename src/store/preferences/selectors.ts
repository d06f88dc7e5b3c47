type Store = { readonly preferences?: { readonly language?: string } };

export const getLanguage = (state: Store): string => state.preferences?.language ?? 'en';
