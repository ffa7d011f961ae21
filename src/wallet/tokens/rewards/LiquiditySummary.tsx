/*
 * Turns the member's liquidity positions into rows for the amount provided, the current position
 * with its gain or loss, and the yield in percent. The amounts come from `positions` and only the
 * time multiplier from `category`, so that row still shows when the positions could not be loaded.
 * A link to the boost settings closes the list.
 */
import { useNavigation } from '@react-navigation/native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { formatAmount } from '@/kit/controls/formatAmount';
import { Glyph } from '@/kit/icons/Glyph';
import { Row } from '@/kit/layout/Row';
import { Link } from '@/kit/text/Link';
import { B3 } from '@/kit/typography/texts';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import type { LiquiditySummary as Positions, RewardCategory } from '../../createWalletStore';
import { FigureRow, Info } from '../../shared/AccordionContent';
import { TimeMultiplier } from './TimeMultiplier';

interface LiquiditySummaryProps {
  category: RewardCategory;
  /** False if they could not be loaded. */
  positions: Positions | false;
}

/** What the member has put into the token's exchange, and what became of it. */
export function LiquiditySummary({ category, positions }: LiquiditySummaryProps) {
  // Amounts may be text or numbers. Failed positions, a missing entry and unreadable text all
  // become 0, which the rows below show as empty.
  const read = (name: keyof Positions) => Number(positions && positions[name]?.USD) || 0;
  const provided = read('provided_liquidity');
  const gained = read('yield_liquidity');
  // With nothing provided this stays 0 and no division takes place. A yield of -10 on 200 provided
  // gives -5, shown as "-5%".
  const percentage = provided && (gained / provided) * 100;
  return (
    <>
      <FigureRow title="Provided Liquidity">
        {provided ? `$${formatAmount(provided, false)}` : null}
      </FigureRow>
      <FigureRow title="Liquidity position">
        {gained ? (
          <>
            <Info>{`$${formatAmount(read('current_liquidity'), false)} `}</Info>
            <Glyph {...(gained > 0 ? RISE : FALL)} size={16} />
            <Info>{` $${formatAmount(gained, false)}`}</Info>
          </>
        ) : null}
      </FigureRow>
      <FigureRow title="Yield">
        {percentage ? `${formatAmount(percentage, false)}%` : null}
      </FigureRow>
      <FigureRow title="Time multiplier">
        <TimeMultiplier multiplier={category.multiplier} />
      </FigureRow>
      <SpotLink />
    </>
  );
}

/**
 * Declared below the component that uses it, which works because it is read only on rendering,
 * after the module has run.
 */
const RISE = { name: 'arrow-up', color: '#59B814' } as const;
const FALL = { name: 'arrow-down', color: '#e03c20' } as const;

/** Leads to where the member chooses whether others see what they have put in. */
function SpotLink() {
  const navigation = useNavigation<AppNavigation>();
  // Without a current user this is undefined, and the link offers to opt out.
  const isOut = useCurrentUser()?.liquidity_spot_opt_out;
  return (
    <Row horizontal="L" vertical="S">
      <B3>
        <Link decoration={false} onPress={() => navigation.navigate('BoostSettingsScreen')}>
          {`${isOut ? 'Opt-in to' : 'Opt-out of'} showing in liquidity spot`}
        </Link>
      </B3>
    </Row>
  );
}
