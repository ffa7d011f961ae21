/*
 * Lays out one blog for reading: banner and title, the owner, the text and the licence in a scroll
 * view, with the action buttons fixed below. It loads nothing itself; the parent passes a blog
 * that may still lack its text and says through isLoading whether more is coming. The body follows
 * from the description, the paywall and that flag, and as an observer it changes when the model
 * does.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import SmartImage from '@/kit/media/SmartImage';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { MText } from '@/kit/typography/MText';
import type { BlogModel } from '@/models/entities/BlogModel';
import { HtmlView } from '@/platform/HtmlView';
import { Actions } from '@/posts/actions/Actions';
import { LockOverlay } from '@/posts/activity/LockOverlay';
import { useComments } from '@/posts/footer/useComments';
import OwnerBlock from '@/posts/owner/OwnerBlock';
import { BlogActionSheet } from './BlogActionSheet';
import { getBlogTitle } from './getBlogTitle';
import { renderHTML } from './renderHTML';

/**
 * The back button is placed absolutely inside the first block, so it lies on the banner and
 * scrolls away with it. The body has a minimum height, which keeps room for the loading sign or
 * the lock before there is a text.
 */
const styles = themedStyleSheet({
  page: ['flexContainer'],
  banner: [{ width: '100%', height: 200 }],
  back: [{ position: 'absolute', top: 8, left: 8 }],
  backIcon: [{ fontSize: 28 }],
  title: ['fontXXL', 'extraBold', { marginTop: 12, marginBottom: 8, marginHorizontal: 15 }],
  owner: ['bgPrimaryBackground'],
  date: [{ fontSize: 11, color: '#888' }],
  body: [{ minHeight: 150, paddingHorizontal: 15, paddingBottom: 15 }],
  // Its text is white, for lying on a picture.
  lock: [{ backgroundColor: 'rgba(0, 0, 0, 0.55)' }],
  license: ['rowJustifyStart', 'alignCenter', { margin: 12, gap: 6 }],
  licenseText: ['fontXS', 'colorSecondaryText'],
  toolbar: ['bgPrimaryBackground'],
});

interface BlogReaderProps {
  /**
   * May be incomplete at first: the title and banner are shown while the text is fetched.
   */
  blog: BlogModel;
  /** Its text is still on the way. */
  isLoading: boolean;
  navigation: AppNavigation;
}

export const BlogReader = observer(function BlogReader({
  blog,
  isLoading,
  navigation,
}: BlogReaderProps) {
  const { i18n, resolve, styles: theme } = serviceLocator;
  const openComments = useComments(blog);
  // A text wins over everything, even with a paywall set. Without one the lock appears only after
  // loading, since the text may still arrive for somebody who has access; until then the loading
  // sign stands there. With no text, no paywall and loading done, the body stays empty.
  const { description, paywall } = blog;
  // The page is built again only for a new description, not when something else in the blog
  // changes.
  const page = useMemo(() => renderHTML(description), [description]);
  // An empty text means that there is no line for the licence. A blog with a paywall does not show
  // one either.
  const license = blog.getLicenseText();
  // Index 1 is the owner block, which sticks to the top while the text scrolls. A new child put
  // before it in the scroll view would make the wrong block stick, so the number has to move
  // along. The buttons stand after the scroll view to stay in reach, and take just the bottom
  // inset because the screen around them covers the top.
  return (
    <>
      <ScrollView stickyHeaderIndices={[1]} style={styles.page}>
        <View>
          <SmartImage contentFit="cover" source={blog.getBannerSource()} style={styles.banner} />
          <MText accessibilityRole="header" style={styles.title}>
            {getBlogTitle(blog)}
          </MText>
          <View style={styles.back}>
            <SmallCircleButton
              accessibilityLabel={i18n.t('goback')}
              iconStyle={styles.backIcon}
              name="chevron-left"
              onPress={() => navigation.goBack()}
              size={20}
            />
          </View>
        </View>
        <View style={styles.owner}>
          <OwnerBlock
            entity={blog}
            navigation={navigation}
            rightToolbar={<BlogActionSheet entity={blog} />}
          >
            <MText style={styles.date}>{i18n.date(Number(blog.time_created) * 1000)}</MText>
          </OwnerBlock>
        </View>
        <View style={styles.body}>
          {description ? (
            <HtmlView
              error={<MText>Sorry, failed to load. please try again</MText>}
              html={page}
              onLinkPress={(url) => resolve('openURL').open(url)}
            />
          ) : paywall && !isLoading ? (
            <LockOverlay containerStyle={styles.lock} entity={blog} />
          ) : (
            isLoading && <CenteredLoading />
          )}
        </View>
        {!paywall && license !== '' && (
          <View style={styles.license}>
            <VectorIcon
              color={theme.getColor('SecondaryText')}
              name="public"
              size={18}
              type="material"
            />
            <MText style={styles.licenseText}>{license}</MText>
          </View>
        )}
      </ScrollView>
      <SafeAreaView edges={['bottom']} style={styles.toolbar}>
        <Actions entity={blog} onPressComment={openComments} />
      </SafeAreaView>
    </>
  );
});
