/** A street has every house number. */
export type Street = {
  name: string;
  /** The vendor offers its houses, but describes only the street. */
  hasUnknownHouses?: boolean;
  /**
   * Missing for Range Road, where only the province is known; its formatted address then reads "7
   * Range Road, AB, Canada".
   */
  city?: string;
  /** As the vendor writes it: Newfoundland and Labrador is "NL" there. */
  province: string;
  /**
   * May be missing, or only the first half as in "M5P", so code that reads it cannot count on a
   * full one.
   */
  postalCode?: string;
};

/**
 * Leaves hasUnknownHouses unset; an entry that needs it spreads the result and adds it.
 */
const street = (name: string, city: string, province: string, postalCode?: string): Street => ({
  name,
  city,
  province,
  postalCode,
});

/**
 * The order matters twice. A place id holds the position, so "street-10-7" means 7 Bank Street,
 * and an entry put in further up would make it mean another street. Completion also keeps the
 * first five matches: "12 QC" fits nine streets here, and the last four are not offered. New
 * entries disturb least at the end.
 */
export const streets: Street[] = [
  street('Rue Saint-Denis', 'Montréal', 'QC', 'H2J 2K8'),
  street('Rue Sainte-Catherine Ouest', 'Montréal', 'QC', 'H3B 1A7'),
  street('Boulevard Saint-Laurent', 'Montréal', 'QC', 'H2T 1S1'),
  street('Avenue du Mont-Royal Est', 'Montréal', 'QC', 'H2J 1X5'),
  street('Rue Saint-Jean', 'Québec', 'QC', 'G1R 1P5'),
  street('Chemin du Lac', 'Val-David', 'QC', 'J0T 2N0'),
  street('Rue King Ouest', 'Sherbrooke', 'QC', 'J1H 1P9'),
  street('Chemin du Village', 'Morin-Heights', 'QC', 'J0R 1H0'),
  street('Queen Street West', 'Toronto', 'ON', 'M5V 2A4'),
  street('Yonge Street', 'Toronto', 'ON', 'M4Y 1Z9'),
  street('Bank Street', 'Ottawa', 'ON', 'K2P 1X7'),
  street('King Street East', 'Hamilton', 'ON', 'L8N 1B2'),
  street('Robson Street', 'Vancouver', 'BC', 'V6E 1B5'),
  street('West 4th Avenue', 'Vancouver', 'BC', 'V6J 1M3'),
  street('Government Street', 'Victoria', 'BC', 'V8W 1Y2'),
  street('Kensington Road NW', 'Calgary', 'AB', 'T2N 3P7'),
  street('Jasper Avenue', 'Edmonton', 'AB', 'T5J 1W8'),
  street('Broadway Avenue', 'Saskatoon', 'SK', 'S7N 1B5'),
  street('Albert Street', 'Regina', 'SK', 'S4P 2S9'),
  street('Portage Avenue', 'Winnipeg', 'MB', 'R3C 0B9'),
  street('Main Street', 'Moncton', 'NB', 'E1C 1B9'),
  street('Queen Street', 'Fredericton', 'NB', 'E3B 1B2'),
  street('Barrington Street', 'Halifax', 'NS', 'B3J 1Z4'),
  street('Grafton Street', 'Charlottetown', 'PE', 'C1A 1K8'),
  street('Water Street', "St. John's", 'NL', 'A1C 1A9'),
  // Nothing is delivered in the territories.
  street('Main Street', 'Whitehorse', 'YT', 'Y1A 2B5'),
  street('Franklin Avenue', 'Yellowknife', 'NT', 'X1A 2N9'),
  street('Federal Road', 'Iqaluit', 'NU', 'X0A 0H0'),
  // Of some places the vendor knows less.
  street('Chemin des Érables', 'Sutton', 'QC'),
  { name: 'Range Road', province: 'AB' },
  { ...street('Relmar Road', 'Toronto', 'ON', 'M5P'), hasUnknownHouses: true },
];
