import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButton } from '@/kit/icons/IconButton';
import { BottomSheetMenuItem } from '@/kit/sheets/BottomSheetMenuItem';
import { SheetMenu } from '../SheetMenu';
import type { AccountProps } from './LoggedUserDetails';
import { switchAccount } from './switchAccount';

/** The menu of an account. */
export function Options({ guid, username, isActive }: AccountProps & { isActive: boolean }) {
  const { i18n } = serviceLocator;
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const closeAnd = (act: (guid: string) => void) => () => {
    close();
    act(guid);
  };
  return (
    <>
      <IconButton
        accessibilityLabel={`@${username}`}
        color="SecondaryText"
        name="more"
        onPress={() => setOpen(true)}
        testID="userDropdownMenu"
      />
      {isOpen && (
        <SheetMenu onClose={close} title={`@${username}`}>
          {!isActive && (
            <BottomSheetMenuItem
              iconName="account-box-multiple"
              iconType="material-community"
              onPress={closeAnd(switchAccount)}
              title={i18n.t('multiUser.switchChannel')}
            />
          )}
          <BottomSheetMenuItem
            iconName="logout"
            onPress={closeAnd(signOut)}
            title={i18n.t('settings.logout')}
          />
        </SheetMenu>
      )}
    </>
  );
}

function signOut(guid: string): void {
  // Looked up at the moment of the tap: positions change when accounts come and go.
  const index = serviceLocator.session.getIndexSessionFromGuid(guid);
  if (index !== false) void serviceLocator.resolve('auth').logoutFrom(index);
}
