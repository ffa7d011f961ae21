import { useFlashListContext } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Dimensions, type StyleProp, type TextStyle, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { shieldApp } from '@/kit/buttons/AppShield';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useRecycledState } from '@/kit/lists/useRecycledState';
import { FadeView } from '@/kit/status/FadeView';
import { Tags, type TagsProps } from '@/kit/text/Tags';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { measureHeight } from '@/platform/measureHeight';

import { getPostText } from './getPostText';
import { shortenText } from './shortenText';

const styles = themedStyleSheet({
  title: ['marginBottom2x'],
  bold: [{ fontFamily: FONT_FAMILY.bold }],
  toggle: ['colorLink', 'fontL', 'paddingTop2x'],
  // The shape of the text shows, and nothing of what it says.
  veiled: [
    {
      color: 'transparent',
      textShadowColor: 'rgba(107, 107, 107, 0.5)',
      textShadowOffset: { width: -1, height: 1 },
      textShadowRadius: 20,
      // An iPhone draws no shadow of letters that cannot be seen.
      backgroundColor: IS_IOS ? 'rgba(107, 107, 107, 0.25)' : undefined,
    },
  ],
  paywalled: [{ maxHeight: 70, overflow: 'hidden' }],
});

export interface ExplicitTextProps {
  entity: ActivityModel;
  navigation?: TagsProps['navigation'];
  /** Of title and text. */
  style?: StyleProp<TextStyle>;
  selectable?: boolean;
  /** Shows a long text whole. */
  noTruncate?: boolean;
}

/** The words of a post, veiled or cut off where the viewer may not read them. */
export const ExplicitText = observer(function ExplicitText({
  entity,
  navigation = serviceLocator.navigation,
  style,
  selectable = false,
  noTruncate = false,
}: ExplicitTextProps) {
  const { title, body } = getPostText(entity);
  const words = (
    <>
      {!!title && (
        <View style={styles.title}>
          <Tags
            navigation={navigation}
            selectable={selectable}
            style={body ? [style, styles.bold] : style}
          >
            {title}
          </Tags>
        </View>
      )}
      {!!body && (
        <Body
          {...{ navigation, noTruncate, selectable, style }}
          entity={entity}
          isVeiled={entity.isCovered()}
          text={body}
        />
      )}
    </>
  );
  if (!entity.paywall || entity.isOwner()) return words;
  return (
    <FadeView fadeLength={50} fades={['bottom']} style={styles.paywalled}>
      {words}
    </FadeView>
  );
});

/** Once more in sight, a row has to be as high as it was, or the list would jump. */
const expandedPosts = new WeakSet<ActivityModel>();

interface BodyProps extends Pick<TagsProps, 'navigation' | 'style' | 'selectable'> {
  entity: ActivityModel;
  text: string;
  isVeiled: boolean;
  noTruncate: boolean;
}

function Body({ entity, text, isVeiled, noTruncate, ...tagsProps }: BodyProps) {
  const [limit] = useState(() => Dimensions.get('window').height / 2);
  const [isExpanded, setExpanded] = useRecycledState(expandedPosts.has(entity), entity.guid);
  const toggle = () => {
    if (isExpanded) expandedPosts.delete(entity);
    else expandedPosts.add(entity);
    setExpanded(!isExpanded);
  };
  const shortened = noTruncate ? text : shortenText(text, limit);
  const shown = isExpanded ? text : shortened;
  const words = isVeiled ? (
    <MText style={[tagsProps.style, styles.veiled]}>{shown}</MText>
  ) : (
    <Tags {...tagsProps}>{shown}</Tags>
  );
  if (shortened === text) return words;
  return (
    <LongText isExpanded={isExpanded} onToggle={toggle}>
      {words}
    </LongText>
  );
}

interface LongTextProps {
  isExpanded: boolean;
  onToggle: () => void;
  children: ReactNode;
}

/** Whoever has read it to its end and folds it up stays where they are in the list. */
function LongText({ isExpanded, onToggle, children }: LongTextProps) {
  const list = useFlashListContext();
  const view = useRef<View>(null);
  const expandedHeight = useRef(0);

  const toggle = () => {
    // The second of two quick taps is not for what comes into this place.
    shieldApp();
    if (isExpanded) measureHeight(view.current!, (height) => (expandedHeight.current = height));
    onToggle();
  };
  useLayoutEffect(() => {
    const scroller = list?.getRef();
    if (isExpanded || !expandedHeight.current || !scroller) return;
    measureHeight(view.current!, (height) => {
      const offset = scroller.getAbsoluteLastScrollOffset() + height - expandedHeight.current;
      // An iPhone would show the empty space above the list.
      scroller.scrollToOffset({ offset: Math.max(0, offset), animated: false });
    });
    expandedHeight.current = 0;
  }, [isExpanded, list]);

  return (
    <View ref={view}>
      {children}
      <MText accessibilityRole="button" onPress={toggle} style={styles.toggle}>
        {serviceLocator.i18n.t(isExpanded ? 'showLess' : 'readMore')}
      </MText>
    </View>
  );
}
