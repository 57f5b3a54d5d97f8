export type PlaceSuggestion = {
  placeId: string;
  mainText: string;
  /** The parts of the main text that the person typed. */
  matches: readonly { offset: number; length: number }[];
  secondaryText: string;
};

export type PlaceDetails = {
  /** Such as "123 Main St, Toronto, ON M5V 2T6, Canada". */
  formattedAddress: string;
  components: readonly { types: readonly string[]; longName: string; shortName?: string }[];
};

/** Completes Canadian street addresses while they are typed. What goes wrong is a rejection. */
export interface Places {
  suggest(typed: string): Promise<PlaceSuggestion[]>;
  getDetails(placeId: string): Promise<PlaceDetails>;
}
