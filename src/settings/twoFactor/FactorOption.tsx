/*
 * Turns a factor and its state into a menu item, with a label that is there only while the factor
 * is enabled.
 */
import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MenuItem, type MenuItemProps } from '@/kit/menus/MenuItem';

/**
 * Just these two properties pass through to the menu item; its label, subtitle and title are set
 * here.
 */
interface FactorOptionProps extends Pick<MenuItemProps, 'noBorderTop' | 'onPress'> {
  /**
   * Becomes part of the translation keys: 'email' reads emailTitle and emailDescription under
   * settings.TFAOptions.
   */
  kind: 'app' | 'email';
  isEnabled: boolean;
}

/** One way in which the network can ask who is signing in. */
export function FactorOption({ kind, isEnabled, ...itemProps }: FactorOptionProps) {
  const { i18n } = serviceLocator;
  return (
    <MenuItem
      {...itemProps}
      label={isEnabled ? i18n.t('enabled') : undefined}
      subtitle={i18n.t(`settings.TFAOptions.${kind}Description`, { TENANT })}
      title={i18n.t(`settings.TFAOptions.${kind}Title`)}
    />
  );
}
