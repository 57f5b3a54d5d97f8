/*
 * Keeps the delivery addresses of a customer and lets the customer add or change them. The list
 * starts from the home in the customer's story. Both routes send their input through readAddress,
 * which checks it and works out the province, and then through keep, which stores the result so
 * that the list never has more than one default. homeOf reads that default back.
 */
import type { Customer } from '../../customers.ts';
import { optionalText, readFields, requiredText, type Fields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { perCustomer, type World } from '../../world.ts';
import { askingCustomer, ownCustomer } from '../access.ts';
import { areaOf, isServed } from '../delivery/areas.ts';

export type Address = {
  id: number;
  user_id: number;
  address_line_1: string;
  address_line_2: string;
  city: string;
  province: string;
  province_code: string;
  country_code: string;
  postal_code: string;
  building_type: string;
  company: string;
  special_instructions: string;
  is_default: boolean;
};

export const addressesOf = perCustomer((world, { id, story: { home } }): Address[] => {
  // The area has to be known but not served, so a story can start with an address that deliveries
  // don't reach.
  const area = home && areaOf(home.postalCode);
  if (!area) return [];
  return [
    {
      id: world.nextId(),
      user_id: id,
      address_line_1: home.street,
      address_line_2: '',
      city: home.city,
      province: area.province,
      province_code: area.provinceCode,
      country_code: 'CA',
      postal_code: home.postalCode,
      building_type: 'house',
      company: '',
      special_instructions: '',
      is_default: true,
    },
  ];
});

/** Where a customer's boxes go. */
export const homeOf = (world: World, customer: Customer): Address | undefined =>
  addressesOf(world, customer).find(({ is_default }) => is_default);

export const addressesModule: Module = (server, world) => {
  const keep = (address: Address, customer: Customer) => {
    const addresses = addressesOf(world, customer);
    const place = addresses.findIndex(({ id }) => id === address.id);
    // This has to run before the address goes in, or the loop would clear the new default as well.
    if (address.is_default) for (const other of addresses) other.is_default = false;
    addresses.splice(place < 0 ? addresses.length : place, 1, address);
    return address;
  };

  server.post('/api/address', async (c) => {
    const sent = await readFields(c);
    // The customer comes from the body here, not from the path. A missing user_id becomes the text
    // "undefined", matches nobody and ends in 403.
    const customer = ownCustomer(c, world, String(sent.user_id));
    return c.json(keep(readAddress(sent, world.nextId(), customer), customer), 201);
  });

  server.patch('/api/address/:addressId', async (c) => {
    const customer = askingCustomer(c, world);
    const known =
      customer &&
      addressesOf(world, customer).find(({ id }) => String(id) === c.req.param('addressId'));
    if (!customer || !known) throw refusal(404);
    // Stored fields fill what the request leaves out, so a change of the city alone passes the
    // checks for required text. The id and the owner come from the arguments of readAddress,
    // whatever was sent.
    const sent = { ...known, ...(await readFields(c)) };
    return c.json(keep(readAddress(sent, known.id, customer), customer));
  });
};

/**
 * The province follows from the postal code and a province in the request is ignored. Anything but
 * a literal false for is_default, even leaving it out, makes the address the default.
 */
function readAddress(sent: Fields, id: number, customer: Customer): Address {
  const postalCode = requiredText(sent, 'postal_code').toUpperCase();
  const area = areaOf(postalCode);
  if (!isServed(area)) throw refusal(400, 'address-provided-unsupported-for-delivery');
  return {
    id,
    user_id: customer.id,
    address_line_1: requiredText(sent, 'address_line_1'),
    address_line_2: optionalText(sent, 'address_line_2') ?? '',
    city: requiredText(sent, 'city'),
    province: area.province,
    province_code: area.provinceCode,
    country_code: 'CA',
    postal_code: postalCode,
    building_type: optionalText(sent, 'building_type') ?? 'house',
    company: optionalText(sent, 'company') ?? '',
    special_instructions: optionalText(sent, 'special_instructions') ?? '',
    is_default: sent.is_default !== false,
  };
}
