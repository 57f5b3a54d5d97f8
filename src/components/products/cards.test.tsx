/*
 * Draws product cards of several sizes, a carousel and a row of attributes, then checks what the
 * customer reads and what a press does. showWithCarts takes the element and the cart, given as a
 * map from SKU to a quantity or to a quantity with a protein. Tests then change the state by
 * dispatching remote settings, content or a skipped week. Presses that change the box are followed
 * by answerAll before the settled result is checked. Navigation is mocked, so opening a product
 * shows as a recorded call.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { Profiler } from 'react';

import { goToProductDetailScreen } from '@/navigation/navigationRef';
import type { ProductTag } from '@/services/content';
import { setContentfulContent } from '@/state/cms/actions';
import { skipWeekSuccess } from '@/state/delivery/actions';
import { mapV3Products } from '@/state/products/mappers';
import type { ProductModel } from '@/state/products/model';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { aGrocery, aProduct, aProductHit, aProtein, proteinsArrive } from '@/testing/aProduct';
import { NEXT_WEEK, WEEK } from '@/testing/mockCarts';
import { showWithCarts } from '@/testing/showWithCarts';
import { ProductCard } from './card/ProductCard';
import { ProductCardLG } from './ProductCardLG';
import { ProductCardMD } from './ProductCardMD';
import { ProductCardSM } from './ProductCardSM';
import { ProductCardXS } from './ProductCardXS';
import { ProductCarousel } from './ProductCarousel';
import { ProductAttributesDetailRow } from './rows/ProductAttributesDetailRow';

// Jest lifts these mock calls above the imports, so the modules imported above already receive the
// fakes when they load.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/services/sessionReplay', () => ({ sessionReplay: { event: jest.fn() } }));
jest.mock('@/navigation/navigationRef', () => ({ goToProductDetailScreen: jest.fn() }));

// Clears recorded calls but keeps the implementations. Without it, navigation calls of one test
// would turn up in the call lists of the next.
afterEach(() => jest.clearAllMocks());

const tacos = aProduct({ sku: 'TACOS', name: 'Tacos' });
/**
 * The zero defaults mean no list price and no discount: priced(4) is a plain $4.00, priced(4, 5,
 * 20) is $4.00 down from $5.00, and priced(undefined) has no price at all.
 */
const priced = (displayPrice: number | undefined, displayPriceMsrp = 0, percentage = 0) => ({
  price: { displayPrice, displayPriceMsrp, msrpDiscountPercentage: percentage },
});
/**
 * The title is the name in capitals, so a text such as HOT proves that the title was drawn and not
 * the product's raw tag name.
 */
const aTag = (productTagName: string, type: string): ProductTag => ({
  productTagName,
  title: productTagName.toUpperCase(),
  type,
  theme: { backgroundColor: '#123456', textColor: '#FFFFFF' },
});
/**
 * Puts the tags into the state in the nested form of a content reply. Their order counts: the
 * smallest card lists tags by it.
 */
const tagsArrive = (...items: ProductTag[]) =>
  setContentfulContent(
    { data: { productTagListCollection: { items: [{ listCollection: { items } }] } } },
    { contentType: 'productTags', source: 'index' },
  );
/**
 * Gives null for an absent row where a get would throw, and looks at the current screen on each
 * call.
 */
const priceRow = () => screen.queryByTestId('product-card-price-row');

describe('The price of a card', () => {
  const sixBags = { code: 'bag', nameSingular: 'Bag', namePlural: 'Bags', quantity: 6 };
  // Expected texts join neighbouring elements without a space, so "$5.996 bags" is the price $5.99
  // followed by "6 bags".
  test.each<[string, ProductModel, string]>([
    [
      'a recipe, whatever it weighs',
      { ...tacos, weight: { weight: 900, code: 'g' } },
      '$11.49per serving',
    ],
    [
      'a meal for two that the plan has no price for',
      {
        ...tacos,
        portionSize: 2,
        price: { displayPrice: 12, unitPrice: 6, msrpDiscountPercentage: 0 },
      },
      '$12.002 servings',
    ],
    ['one bag', aGrocery(), '$5.99per bag (500g)'],
    ['six bags', aGrocery({ quantity: sixBags, weight: { weight: 0 } }), '$5.996 bags'],
    ['a sample', aGrocery(priced(0)), 'FREE'],
    ['a discount', aGrocery(priced(4, 5, 20)), '$4.00$5.00per bag (500g)'],
    [
      'a sale without a list price',
      aGrocery({ ...priced(4), isOnSale: true }),
      '$4.00per bag (500g)',
    ],
  ])('for %s', async (_, product, text) => {
    await showWithCarts(<ProductCardLG product={product} />, {});
    expect(priceRow()).toHaveTextContent(text);
  });

  test('is not shown without a subscription, without a price for the plan, or where it is hidden', async () => {
    await showWithCarts(<ProductCardLG product={tacos} />, {}, { user: { subscriptions: [] } });
    expect(priceRow()).toBeNull();
    await showWithCarts(<ProductCardSM product={{ ...tacos, ...priced(undefined) }} />, {});
    expect(priceRow()).toBeNull();
    await showWithCarts(<ProductCardMD product={tacos} isPriceHidden />, {});
    expect(priceRow()).toBeNull();
  });

  test('is that of one portion once prices are told by the serving, but not in an older week', async () => {
    const lasagna = aProduct({
      price: { displayPrice: 12, unitPrice: 6, msrpDiscountPercentage: 0 },
    });
    const byServing = { incremental_price_per_serving: { _value: '1' } };
    const { dispatch } = await showWithCarts(<ProductCardLG product={lasagna} />, {});
    await dispatch(setRemoteConfigParams(byServing));
    expect(priceRow()).toHaveTextContent('$6.00 per serving');
    // The serving setting is sent again so that only the index setting differs. The row then goes
    // from unitPrice back to displayPrice, from $6.00 to $12.00.
    await dispatch(
      setRemoteConfigParams({ ...byServing, use_algolia_v3_index: { _value: '999' } }),
    );
    expect(priceRow()).toHaveTextContent('$12.00 per serving');
  });
});

describe('A card and the box', () => {
  test('a press draws that card again and no other', async () => {
    const drawn = jest.fn();
    // The profiler reports each commit below it. Only the id is recorded, so the calls flatten to
    // a list of SKUs.
    const cards = ['TACOS', 'SOUP', 'PIE'].map((sku) => (
      <Profiler key={sku} id={sku} onRender={(id) => drawn(id)}>
        <ProductCardLG product={aProduct({ sku })} testID={sku} />
      </Profiler>
    ));
    // SOUP starts in the cart, so the test also covers a card that shows the box but is not
    // pressed.
    const { answerAll } = await showWithCarts(cards, { SOUP: 1 });
    drawn.mockClear();
    const card = within(screen.getByTestId('TACOS'));
    // The pattern accepts either wording of the button, so the same query serves the first press
    // and the one after it.
    await fireEvent.press(card.getByRole('button', { name: /^Add (to Cart|one)/ }));
    await fireEvent.press(card.getByRole('button', { name: /^Add (to Cart|one)/ }));
    // Two presses at 4 servings each make 8. This is read before answerAll, so the card must count
    // them without waiting for it.
    expect(card.getByText('8 servings')).toBeOnTheScreen();
    await answerAll();
    expect(new Set(drawn.mock.calls.flat())).toEqual(new Set(['TACOS']));
    // The buttons lie on a card that is itself a link, so pressing them must not open the product
    // as well.
    expect(goToProductDetailScreen).not.toHaveBeenCalled();
  });

  test('it names the protein in the box, else says that there is a choice, as in a skipped week', async () => {
    const proteins = [aProtein({ sku: 'BEEF' }), aProtein({ sku: 'TOFU', isPrimary: false })];
    const { dispatch } = await showWithCarts(
      ['TACOS', 'BOWL'].map((sku) => (
        <ProductCardLG key={sku} product={aProduct({ sku, proteins })} />
      )),
      { TACOS: [1, 'TOFU'] },
    );
    await dispatch(
      setContentfulContent(
        { data: { proteinCollection: { items: [{ sku: 'TOFU', title: 'Smoked tofu' }] } } },
        { contentType: 'proteinList', source: 'index' },
      ),
    );
    expect(screen.getByText('In your box with Smoked tofu')).toBeOnTheScreen();
    // Only BOWL offers the choice, because on TACOS the sentence about the chosen protein takes
    // the place of that label.
    expect(screen.getAllByText('Customizable protein')).toHaveLength(1);

    // The cart that is held goes on listing it until it is read again.
    await dispatch(skipWeekSuccess({}, { user_id: 7, delivery_date: WEEK }));
    expect(screen.getAllByText('Customizable protein')).toHaveLength(2);
    expect(screen.queryByTestId('product-card__in-cart')).toBeNull();
  });

  test('a dish that was taken out has its usual protein and price again', async () => {
    const proteins = [
      aProtein({ sku: 'BEEF' }),
      aProtein({ sku: 'TOFU', isPrimary: false, price: 150 }),
    ];
    // Two cards of one SKU in different sizes must agree on the price, both before and after the
    // removal.
    const { dispatch, answerAll } = await showWithCarts(
      <>
        <ProductCardLG
          testID="large"
          product={aProduct({ sku: 'TACOS', proteins })}
          setProductInfo={jest.fn()}
        />
        <ProductCardSM product={aProduct({ sku: 'TACOS', proteins })} />
      </>,
      { TACOS: [1, 'TOFU'], SOUP: 1 },
    );
    await dispatch(proteinsArrive());
    const prices = () => screen.getAllByTestId('product-card-price-row');
    // The chosen protein adds 150 cents: 11.49 + 1.50 = 12.99.
    for (const price of prices()) expect(price).toHaveTextContent(/^\$12\.99/);
    const card = within(screen.getByTestId('large'));
    await fireEvent.press(card.getByRole('button', { name: /^Remove one/ }));
    await answerAll();
    for (const price of prices()) expect(price).toHaveTextContent(/^\$11\.49/);
  });

  test('a dish that comes without a protein has no calories of the one that it was found by', async () => {
    const proteins = [aProtein({ sku: 'TOFU', isPrimary: false })];
    const hit = aProductHit({ isPrimary: false, calories: 790, proteins });
    const [found] = mapV3Products([hit], { province: 'QC', plan: 'family_4_4' });
    await showWithCarts(<ProductCardLG product={found ?? {}} />, {});
    // Proves that the hit became a product. An empty one would show no 790 either, and the next
    // check would mean nothing.
    expect(screen.getByText('Harvest stew')).toBeOnTheScreen();
    expect(screen.queryByText(/790/)).toBeNull();
  });

  test('the line of an order knows nothing of this week’s box, and offers nothing', async () => {
    // The cart does hold two TACOS, so matching by SKU alone would show them. The product's own
    // delivery date has to prevent that.
    await showWithCarts(<ProductCardLG product={{ ...tacos, deliveryDate: '2024-04-29' }} />, {
      TACOS: 2,
    });
    expect(screen.queryByTestId('product-card__in-cart')).toBeNull();
    expect(screen.queryByRole('button')).toBeNull();
  });

  test('a carousel adds to the selected week', async () => {
    const { service, answerAll } = await showWithCarts(
      <ProductCarousel categoryProducts={[aGrocery({ sku: 'OATS' })]} />,
      {},
    );
    await fireEvent.press(screen.getByRole('button', { name: /^Add to Cart/ }));
    await answerAll();
    expect(service.boxes[506]).toEqual({ OATS: 1 });
    expect(screen.getByTestId('product-card__in-cart')).toHaveTextContent('1 bag');
  });
});

describe('A press on a card', () => {
  // getByRole throws unless exactly one link is on the screen, so a press also asserts that a
  // single card can be opened.
  const pressCard = () => fireEvent.press(screen.getByRole('link'));

  // The date comes from the selected week, the deliveryDate prop or the product itself. The last
  // row has no sku, so its id must arrive as productSKU.
  test.each([
    ['the selected week', <ProductCardMD key="md" product={tacos} />, WEEK],
    [
      'the week on the screen',
      <ProductCardLG key="lg" product={tacos} deliveryDate={NEXT_WEEK} />,
      NEXT_WEEK,
    ],
    [
      'the day of its order, and by its id without a SKU',
      <ProductCardXS
        key="xs"
        product={{ id: 'TACOS', name: 'Tacos', deliveryDate: '2024-01-08' }}
      />,
      '2024-01-08',
    ],
  ])('opens the product once, for %s', async (_, card, productDeliveryDate) => {
    await showWithCarts(card, {});
    await pressCard();
    await pressCard();
    // Comparing the whole list of calls checks their number along with the arguments: two presses,
    // one call.
    expect(jest.mocked(goToProductDetailScreen).mock.calls).toEqual([
      [expect.objectContaining({ productSKU: 'TACOS', productName: 'Tacos', productDeliveryDate })],
    ]);
  });

  test('of a category is only the caller’s, and an unlinked card takes none', async () => {
    const onPress = jest.fn();
    // Two cards are drawn, yet pressCard must find one link. That is how the unlinked card is
    // shown to take no press.
    await showWithCarts(
      <>
        <ProductCard size="CATEGORY" onPress={onPress} />
        <ProductCardXS product={tacos} isLinkedToPDP={false} />
      </>,
      {},
    );
    await pressCard();
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(goToProductDetailScreen).not.toHaveBeenCalled();
  });
});

describe('What each size says', () => {
  // A time of 25 1/3 minutes must read as 25, and calories of 0 must leave no text behind.
  const onSale = {
    ...tacos,
    isOnSale: true,
    isFrozen: true,
    tags: ['new'],
    prepTime: 25 + 1 / 3,
    calories: 0,
  };

  test('the large card puts the sale first and names the units; the medium one does neither', async () => {
    const { dispatch } = await showWithCarts(
      <>
        <ProductCardLG product={onSale} testID="large" />
        <ProductCardMD product={onSale} testID="medium" />
      </>,
      {},
    );
    await dispatch(tagsArrive(aTag('new', 'Super')));
    expect(screen.getByTestId('large')).toHaveTextContent(
      'SaleFrozen$11.49per servingTacoswith crusty bread25 mins',
    );
    expect(screen.getByTestId('medium')).toHaveTextContent('NEWFrozen$11.49per servingTacos25');
  });

  test('a sale is named once: by the picture of the large card, by the price of the medium one', async () => {
    // The flag, the promo attribute and the discount from 5 to 4 all mark this product as a sale,
    // yet each card may say the word once.
    const bread = aGrocery({
      ...priced(4, 5, 20),
      name: 'Bread',
      subtitle: '',
      isOnSale: true,
      attributes: [{ code: 'is_on_promo' }],
    });
    await showWithCarts(
      <>
        <ProductCardLG product={bread} testID="large" />
        <ProductCardMD product={bread} testID="medium" />
      </>,
      {},
    );
    expect(screen.getByTestId('large')).toHaveTextContent('Sale$4.00$5.00per bag (500g)-20%Bread');
    expect(screen.getByTestId('medium')).toHaveTextContent('Sale-20%$4.00$5.00per bag (500g)Bread');
  });

  test('the smallest lists its first attributes, then the tags in the order of the content service', async () => {
    const product = {
      name: 'Tacos',
      tags: ['mild quick', 'odd', 'hot', 'unknown'],
      attributes: ['is_one_pot', 'is_ready_in_20'].map((code) => ({ code })),
    };
    const { dispatch } = await showWithCarts(
      <ProductCardXS product={product} showProductDetails />,
      {},
    );
    await dispatch(
      tagsArrive(
        aTag('quick', 'Regular'),
        aTag('mild', 'Regular'),
        aTag('hot', 'Highlighted'),
        aTag('odd', 'Other'),
        aTag('new', 'Regular'),
      ),
    );
    // QUICK precedes MILD as in the content, though the product names them the other way round in
    // one entry, "mild quick". Left out are the tag of type Other, the one without content and the
    // one that the product lacks.
    expect(screen.getByRole('link')).toHaveTextContent('Tacos20 mins | HOTQUICK | MILD');
  });

  test('the product’s page draws no pill without colours', async () => {
    // Bare has a title but no theme, so its text must be missing from the row.
    const productTags = {
      highlightedTags: [{ title: 'Bare' }, aTag('hot', 'Highlighted')],
      regularTags: [aTag('a', 'Regular'), aTag('b', 'Regular')],
    };
    await showWithCarts(<ProductAttributesDetailRow isPDP productTags={productTags} />, {});
    expect(screen.root).toHaveTextContent('HOTA | B');
  });

  test('the picture of a protein has its whole address, which a phone needs', async () => {
    const { dispatch } = await showWithCarts(
      <ProductCard product={tacos} proteinImageForOverlay={{ url: '//pictures/beef.png' }} />,
      {},
    );
    await dispatch(setRemoteConfigParams({ enable_protein_overlay: { _value: '1' } }));
    const picture = screen.getByTestId('product-card__protein-picture');
    // The address was given without a scheme and must gain "https:". Searching the JSON works
    // whatever shape the source has.
    expect(JSON.stringify(picture.props.source)).toContain('"https://pictures/beef.png?');
  });

  test('the picture is asked for in double resolution; one that fails leaves a sign', async () => {
    await showWithCarts(<ProductCardXS product={{ image: 'dishes_m.d/stew_m.jpg' }} />, {});
    const picture = screen.getByTestId('product-card__picture');
    expect(JSON.stringify(picture.props.source)).toContain(
      'cdn-cgi/image/quality=80,width=720,format=webp/dishes_m.d/stew@2x_m.jpg',
    );
    await fireEvent(picture, 'error', { nativeEvent: { error: 'gone' } });
    expect(screen.getByTestId('no-picture')).toBeOnTheScreen();
  });
});
