import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

/** Stands in the place of the proteins while they, or what is in the box, could not be read. */
export const ProteinsFailed = ({ retry }: { retry: () => void }) => (
  <News
    says={translate('productDetail.proteinsFailed')}
    style={tailwind('items-center gap-3 mt-4 p-4 rounded-md bg-red-50')}
  >
    <BaseText text={translate('productDetail.proteinsFailed')} classes="text-sm text-center" />
    <ButtonWithLogAnalyticsOnPress testID="try-again" variant="SECONDARY" isSmall onPress={retry}>
      {translate('failure.tryAgain')}
    </ButtonWithLogAnalyticsOnPress>
  </News>
);
