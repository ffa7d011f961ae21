/*
 * Opens a blog from the route's parameters, fetches it in full and gives it to the reader. A blog
 * that came along is shown at once, otherwise a loading screen stands in. The guard makes sure
 * that only the load still wanted may change the screen.
 */
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { FLAG_VIEW } from '@/network/config/permissionFlags';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { showAlert } from '@/platform/alert';
import { BlogReader } from './BlogReader';
import { fetchBlog, getGivenBlog } from './fetchBlog';

/** One blog, to read. */
export default function BlogsViewScreen({ navigation, route }: RouteScreenProps<'BlogView'>) {
  const { params } = route;
  const [blog, setBlog] = useState(() => getGivenBlog(params));
  const [isLoading, setLoading] = useState(true);
  // One guard for the life of the screen, made once by the initialiser.
  const [loads] = useState(() => new LoadGuard());
  const close = useCloseOnce();

  useEffect(() => {
    const isWanted = loads.start();
    const open = async () => {
      const { i18n, log } = serviceLocator;
      try {
        const found = await fetchBlog(params, getGivenBlog(params));
        if (!isWanted()) return;
        // Closes before the fetched blog is set or counted as viewed.
        if (!found.can(FLAG_VIEW, true)) return close();
        setBlog(found);
        setLoading(false);
        found.sendViewed('single');
      } catch (failure) {
        log.exception('[BlogsViewScreen]', failure);
        // A failure is logged in any case, but the alert, whose button closes the screen, is only
        // for a load still wanted.
        if (!isWanted()) return;
        const message = getErrorMessage(failure) || i18n.t('blogs.errorLoading');
        showAlert('Error', message, [{ text: i18n.t('ok'), onPress: close }]);
      }
    };
    void open();
    // Leaving or new parameters make a late answer count for nothing.
    return () => loads.cancel();
  }, [loads, params, close]);

  return (
    <Screen edges={['top']} safe>
      {blog ? (
        <BlogReader blog={blog} isLoading={isLoading} navigation={navigation} />
      ) : (
        <>
          <ScreenHeader back />
          <CenteredLoading />
        </>
      )}
    </Screen>
  );
}
