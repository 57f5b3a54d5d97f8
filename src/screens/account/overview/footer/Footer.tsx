/*
 * Takes the first footer from the content in the store, flattens it into one list of link groups
 * and draws each group with its title and links, leaving out those marked for the web.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import { itemsOf, type LinkGroup } from '@/services/content';
import { FooterLink } from './FooterLink';

/** The groups of links at the end of a customer's account page. */
export function Footer() {
  const groups = useFooterData();
  if (groups.length === 0) return null;
  return (
    <View style={tailwind('w-full px-4 py-6 gap-5 bg-teal-lightest')}>
      {groups.map((group, index) => (
        <FooterLinkGroup key={index} {...group} />
      ))}
    </View>
  );
}

function FooterLinkGroup({ title, linksCollection, platform }: LinkGroup) {
  if (platform === 'Web') return null;
  return (
    <View>
      {!!title && <TitleText role="heading" text={title} classes="text-base text-center" />}
      {itemsOf(linksCollection).map((link, index) => (
        <FooterLink key={index} {...link} />
      ))}
    </View>
  );
}

export function useFooterData(): LinkGroup[] {
  // With no footer loaded this is undefined, and the optional chaining below leads to an empty
  // list, for which Footer draws nothing.
  const [footer] = itemsOf(useAppSelector((state) => state.cmsReducer.footer?.footerCollection));
  // General sections come first, then contact, then social. Two sections and social links without
  // contact links give three groups.
  return [
    ...itemsOf(footer?.generalLinkSectionsCollection),
    footer?.contactLinks,
    footer?.socialLinks,
  ].filter((group) => !!group);
}
