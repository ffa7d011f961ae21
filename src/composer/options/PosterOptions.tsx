import { BottomSheetScrollView, useBottomSheet } from '@gorhom/bottom-sheet';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuItem } from '@/kit/menus/MenuItem';
import { getAccessText } from '@/models/entities/access';
import { BaseModel } from '@/models/entities/BaseModel';
import { getLicenseText } from '@/models/entities/licenses';

import { useComposeContext } from '../store/ComposeContext';
import type { ComposeStore } from '../store/createComposeStore';
import type { PosterNavigation, PosterRoutes } from './posterRoutes';
import { PosterTopBar } from './PosterTopBar';

/** More would not fit into the line. */
const MOST_TAGS = 4;

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** What can be said about a post besides its text, each with what holds. */
export const PosterOptions = observer(function PosterOptions() {
  const { i18n } = serviceLocator;
  const navigation = useNavigation<PosterNavigation>();
  const sheet = useBottomSheet();
  const store = useComposeContext();
  const close = () => sheet.close();
  return (
    <View style={styles.fill}>
      <PosterTopBar
        leftText={i18n.t('capture.postOptions')}
        onPressBack={close}
        onPressRight={close}
        rightText={i18n.t('close')}
      />
      <BottomSheetScrollView focusHook={useFocusEffect}>
        {store &&
          getRows(store).map(({ title, label, route }, index) => (
            <MenuItem
              key={route}
              label={label}
              noBorderTop={index > 0}
              onPress={() => navigation.navigate(route)}
              title={title}
            />
          ))}
      </BottomSheetScrollView>
    </View>
  );
});

interface OptionRow {
  title: string;
  label?: string;
  route: keyof PosterRoutes;
}

function getRows(store: ComposeStore): OptionRow[] {
  const { config, i18n } = serviceLocator;
  const { accessId, attachments, nsfw, tags, time_created } = store;
  const tagRow: OptionRow = {
    title: 'Tag',
    label: tags
      .slice(0, MOST_TAGS)
      .map((tag) => `#${tag}`)
      .join(', '),
    route: 'TagSelector',
  };
  const nsfwRow: OptionRow = {
    title: i18n.t('nsfw.button'),
    label: i18n.t(nsfw.length > 0 ? 'nsfw.notSafe' : 'nsfw.safe'),
    route: 'NsfwSelector',
  };
  const scheduleRow: OptionRow = {
    title: i18n.t('capture.schedule'),
    label: BaseModel.isScheduled(time_created)
      ? i18n.date(time_created, 'calendar')
      : i18n.t('now'),
    route: 'ScheduleSelector',
  };
  const licenseRow: OptionRow = {
    title: 'License',
    label: getLicenseText(attachments.license),
    route: 'LicenseSelector',
  };
  const accessRow: OptionRow = {
    title: 'Visibility',
    label: getAccessText(Number(accessId)),
    route: 'AccessSelector',
  };
  return [
    tagRow,
    ...(config.settings?.nsfw_enabled === false ? [] : [nsfwRow]),
    ...(canSchedule(store) ? [scheduleRow] : []),
    licenseRow,
    ...(isForGroup(store) ? [] : [accessRow]),
  ];
}

/** What is out already cannot be taken back into the future. */
function canSchedule({ entity, isEdit, portraitMode }: ComposeStore): boolean {
  const isWaiting = () => BaseModel.isScheduled(Number(entity?.time_created) * 1000);
  return !portraitMode && (!isEdit || isWaiting());
}

/** The group says who sees its posts. */
function isForGroup({ entity, group, isEdit }: ComposeStore): boolean {
  return Boolean(group ?? (isEdit && entity?.containerObj));
}
