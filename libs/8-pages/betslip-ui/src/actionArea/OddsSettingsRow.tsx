/*
 * Lets the player choose whether changed odds are accepted without asking. The hook reads the
 * preference from the store, writes it through a mutation and owns the modal's open flag. The row
 * and the modal only draw what they are given, so a caller has to wire the hook's values and
 * callbacks to both of them.
 */
import { useBettingPreferenceMutation } from '@varantis/betslip-data/preferences';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Link } from '@varantis/ui/Link';
import { Overlay } from '@varantis/ui/Overlay';
import { Toggle } from '@varantis/ui/Toggle';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';

/** Accepting every price is switched on at once, and off only after a question. */
export function useOddsSettingsToggle() {
  // Every other preference, "default" and "notYetSelected" among them, shows as off.
  const acceptAllOddsChanges = useValue(() => betslipStore$.oddsPreference.get() === 'acceptAll');
  const { mutate, isPending } = useBettingPreferenceMutation();
  const [isModalOpen, setIsModalOpen] = useState(false);
  return {
    acceptAllOddsChanges,
    isModalOpen,
    isPending,
    // Switching off writes nothing yet. The toggle shows the stored preference, so it stays on
    // while the question is open and after it is dismissed.
    onToggle: (isOn: boolean) => (isOn ? mutate('acceptAll') : setIsModalOpen(true)),
    // The modal closes without waiting for the mutation; isPending tells the caller that it still
    // runs.
    onConfirmDisable: () => {
      setIsModalOpen(false);
      mutate('default');
    },
    onDismissModal: () => setIsModalOpen(false),
  };
}

interface AutoAcceptConfirmationModalProps {
  open: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

/**
 * The looks are swapped against the slots: the primary slot holds "Never mind" in the minimal
 * style, the secondary one the real change in the primary style. Handlers go by slot, so onDismiss
 * belongs to primaryButton. Closing the overlay in another way keeps the setting as well.
 */
export function AutoAcceptConfirmationModal({ open, onConfirm, onDismiss }: AutoAcceptConfirmationModalProps) {
  return (
    <Overlay
      open={open}
      onOpenChange={onDismiss}
      type="modal"
      size="sm"
      zIndex="top"
      ctaInline={false}
      content={{
        title: 'Manually Accept\nOdds Movements?',
        body: (
          <Body size="sm" color="fg-moderate" className="text-center">
            By changing this setting you will need to review and accept all odds changes before placing bets.
          </Body>
        ),
        primaryCta: 'Never mind',
        primaryButton: {
          type: 'minimal',
          size: 'md',
          accessibilityLabel: 'Cancel and keep auto-accept on',
          onPress: onDismiss,
        },
        secondaryCta: 'Yes, change setting',
        secondaryButton: {
          type: 'primary',
          size: 'md',
          accessibilityLabel: 'Confirm change to manually accept odds',
          onPress: onConfirm,
        },
      }}
    />
  );
}

interface OddsSettingsRowProps {
  acceptAllOddsChanges: boolean;
  onToggle: (isOn: boolean) => void;
  onOddsSettingsPress: () => void;
  /**
   * Stops both controls, each in its own way: the toggle takes the flag, while the link looks the
   * same and ignores the press.
   */
  disabled?: boolean;
}

export function OddsSettingsRow(props: OddsSettingsRowProps) {
  const { acceptAllOddsChanges, onToggle, onOddsSettingsPress, disabled = false } = props;
  return (
    <View className="w-full flex-row items-center justify-between gap-sm">
      <Link
        size="sm-bold"
        color="fg-primary"
        accessibilityLabel="Odds settings"
        onPress={() => !disabled && onOddsSettingsPress()}
      >
        Odds Settings
      </Link>
      <View className="shrink flex-row items-center gap-xs">
        <Body size="xs-bold" className="shrink text-right">
          Accept All Odds Changes
        </Body>
        <Toggle
          size="sm"
          controlled
          showAnimation
          selected={acceptAllOddsChanges}
          disabled={disabled}
          icon={acceptAllOddsChanges ? { name: 'icon_ui_checkmark', size: 'xs' } : undefined}
          accessibilityLabel="Accept all odds changes"
          onToggle={({ selected }) => onToggle(selected)}
        />
      </View>
    </View>
  );
}
