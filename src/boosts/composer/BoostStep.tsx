/*
 * Lays out what the steps of the boost composer share: a screen with a back header titled after
 * the kind of boost, an optional heading, the step's own content and an optional button that leads
 * on. It keeps no state and decides nothing about the order of steps; that is up to the onNext it
 * is given. The kind of boost comes from the store in context, so a step can be rendered only
 * inside BoostStoreContext.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import type { IconName } from '@/kit/icons/ICON_MAP';
import { Button } from '@/kit/buttons/Button';
import { Column } from '@/kit/layout/Column';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { B1, H2 } from '@/kit/typography/texts';
import { useTranslation } from '../useTranslation';
import { useBoostStore } from './createBoostStore';

/**
 * Keyed by the store's boostType. The texts are also translation keys, and the review step puts
 * the same one on its pay button.
 */
export const BOOST_LABELS = {
  post: 'Boost Post',
  channel: 'Boost Channel',
  group: 'Boost Group',
};

/** What the first step of the composer is told. */
export interface FirstStepParams {
  /**
   * When set, the screen is no longer limited to its top edge.
   */
  safe?: boolean;
  backIcon?: IconName;
}

interface BoostStepProps {
  params?: FirstStepParams;
  heading?: string;
  /**
   * Shown under the heading only; without a heading it does not appear.
   */
  subtitle?: string;
  children: ReactNode;
  /** Leads on; the review step has a button of its own. */
  onNext?: () => void;
  /**
   * Has an effect only together with onNext, as there is no button otherwise.
   */
  isNextDisabled?: boolean;
}

/** One step of the boost composer. */
export const BoostStep = observer(function BoostStep({
  params,
  heading,
  subtitle,
  children,
  onNext,
  isNextDisabled,
}: BoostStepProps) {
  const t = useTranslation();
  const { boostType } = useBoostStore();
  return (
    <Screen onlyTopEdge={!params?.safe} safe>
      <ScreenHeader back backIcon={params?.backIcon} shadow title={t(BOOST_LABELS[boostType])} />
      <FitScrollView>
        {heading && (
          <Column align="centerBoth" space="L">
            <H2 accessibilityRole="header" align="center">
              {heading}
            </H2>
            {subtitle && (
              <B1 align="center" color="secondary" top="S">
                {subtitle}
              </B1>
            )}
          </Column>
        )}
        {children}
        {onNext && (
          <Button
            disabled={isNextDisabled}
            horizontal="L"
            mode="solid"
            onPress={onNext}
            vertical="L"
            type="action"
          >
            {t('Next')}
          </Button>
        )}
      </FitScrollView>
    </Screen>
  );
});
