import { Image } from 'expo-image';
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { ImageHelper } from '@/services/images';
import { NOTICE_COLORS } from './colors';

interface Props {
  /** The notice's own picture, where it has one. */
  url?: string | null;
  size: number;
}

export const NoticeIcon = ({ url, size }: Props) =>
  url ? (
    <Image
      aria-hidden
      accessibilityLabel=""
      testID="notice-icon"
      source={ImageHelper.resizeContentfulImage(url, 3 * size, 3 * size)}
      contentFit="contain"
      style={{ width: size, height: size }}
    />
  ) : (
    // Filled, as it may lie on the border of a card.
    <CircleAlert
      testID="notice-icon"
      size={size}
      color={NOTICE_COLORS.icon}
      fill={NOTICE_COLORS.ground}
    />
  );
