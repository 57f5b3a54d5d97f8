import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';

import { getColor } from '../style';

interface Picture {
  /** The shape, filled while its tab is open. */
  shape: string;
  /** Lines on the shape. */
  lines: string;
}

const HOME: Picture = {
  shape: 'M3.5 11.2 10.7 4.6a1.9 1.9 0 0 1 2.6 0l7.2 6.6v7.3a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2Z',
  lines: 'M9.4 20.3v-4.7a2.6 2.6 0 0 1 5.2 0v4.7',
};

const PICTURES: Readonly<Record<string, Picture>> = {
  HomeTab: HOME,
  // A steaming bowl.
  MyMenuTab: {
    shape: 'M3 11.5h18a9 9 0 0 1-5.6 8.3v.7H8.6v-.7A9 9 0 0 1 3 11.5Z',
    lines: 'M7.2 15a5.6 5.6 0 0 0 2 2.2',
  },
  // A present.
  RewardsTab: {
    shape: 'M4.6 11.8v6.7a2 2 0 0 0 2 2h10.8a2 2 0 0 0 2-2v-6.7M3.2 8h17.6v3.8H3.2Z',
    lines: 'M12 8.2v12.1',
  },
  AccountTab: {
    shape: 'M12 3.5a4.1 4.1 0 1 1 0 8.2 4.1 4.1 0 0 1 0-8.2ZM4 20.5a8 6.4 0 0 1 16 0Z',
    lines: '',
  },
};

/** Lines beside the shape, in the colour of its outline. */
const AROUND: Readonly<Record<string, string>> = {
  MyMenuTab: 'M9 8.5c-.9-1.2.9-2.2 0-3.5M12 8.5c-.9-1.6.9-3 0-4.6M15 8.5c-.9-1.2.9-2.2 0-3.5',
  RewardsTab:
    'M12 7.8C7.5 7.8 6.6 6.4 6.9 5 7.4 2.8 10.8 3 12 7.8c1.2-4.8 4.6-5 5.1-2.8.3 1.4-.6 2.8-5.1 2.8',
};

/** The picture of a tab: an outline, or filled with the brand's teal while the tab is open. */
export const TabPicture = memo(function TabPicture({
  tab,
  isSelected,
}: {
  tab: string;
  isSelected: boolean;
}) {
  const { shape, lines } = PICTURES[tab] ?? HOME;
  const isFilled = isSelected && tab in PICTURES;
  const ink = getColor(isFilled ? 'teal' : 'grey-dark');
  const line = { strokeWidth: 1.7, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width={20} height={20} viewBox="0 0 24 24" fill="none" aria-hidden>
      <Path d={shape} {...line} stroke={ink} fill={isFilled ? ink : 'none'} />
      <Path d={lines} {...line} stroke={isFilled ? getColor('white') : ink} />
      <Path d={AROUND[tab] ?? ''} {...line} stroke={ink} />
    </Svg>
  );
});
