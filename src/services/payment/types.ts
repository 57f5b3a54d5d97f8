import type { ReactNode } from 'react';

export type BillingAddress = {
  line1: string;
  line2?: string;
  city: string;
  state: string;
  postalCode: string;
  country: string;
};

/** What is typed stays with the provider; we learn how far the person got. */
export type CardFieldState = {
  complete: boolean;
  validNumber: 'Valid' | 'Invalid' | 'Incomplete';
};

type CardFieldTexts = { number: string; expiration: string; cvc: string };

export type CardFieldProps = {
  placeholders: CardFieldTexts;
  /** For screen readers. A phone's field brings its own. */
  labels: CardFieldTexts;
  /** Another page lies over its own. A phone's field is gone afterwards if that page had one too. */
  isCovered: boolean;
  look: {
    fontFamily: string;
    fontSize: number;
    textColor: string;
    textErrorColor: string;
    placeholderColor: string;
    borderColor: string;
  };
  onChange: (state: CardFieldState) => void;
};

/** "Canceled" is the code of a wallet sheet that the person closed. */
export type PaymentToken =
  | { token: { id: string }; error?: undefined }
  | { token?: undefined; error: { code: string; message?: string } };

export type WalletRequest = {
  merchantName: string;
  isTestEnvironment: boolean;
};

export type WalletButtonProps = {
  borderRadius: number;
  isDisabled: boolean;
  onPress: () => void;
};

/** The provider that takes cards and wallets and gives us tokens in their place. */
export type Payment = {
  /** To be awaited before anything else is used. Fails in a phone build without the provider's key. */
  initialise(): Promise<void>;
  CardField: (props: CardFieldProps) => ReactNode;
  /** For what stands in the card field. */
  createCardToken(holder: { name: string; address: BillingAddress }): Promise<PaymentToken>;
  isWalletSupported(): Promise<boolean>;
  createWalletToken(request: WalletRequest): Promise<PaymentToken>;
  WalletButton: (props: WalletButtonProps) => ReactNode;
};
