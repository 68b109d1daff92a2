export const TERMS_URL = 'https://marlo.example/terms';
export const PRIVACY_URL = 'https://marlo.example/privacy';
