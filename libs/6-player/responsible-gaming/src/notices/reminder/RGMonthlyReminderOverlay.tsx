/*
 * Draws the reminder that the hook has decided on and turns each answer into the same sequence:
 * track, close, then go on. Closing writes false into the cached decision, which keeps the
 * reminder away until the next login. Acknowledging also sends a record to the server, which
 * counts for weeks.
 */
import { Button } from '@varantis/ui/Button';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useEffect } from 'react';
import { View } from 'react-native';
import { trackResponsibleGaming } from '../../analytics';
import { useMonthlyReminder } from './useMonthlyReminder';

interface RGMonthlyReminderOverlayProps {
  /** It waits while the player confirms an account in another state, or the like. */
  isInCSAFlow: boolean;
  /**
   * Called after the reminder has closed, so the page it leads to isn't covered.
   */
  onSetGamingLimits: () => void;
  onSelfExclusion: () => void;
}

/**
 * The trigger tells these events apart from the same ones sent from elsewhere.
 */
const track = (name: string) => trackResponsibleGaming(name, { parameters: { trigger: 'monthly_reminder' } });

/** Invites players without limits to set some, once a month. */
export function RGMonthlyReminderOverlay(props: RGMonthlyReminderOverlayProps) {
  const { isOpen, close, acknowledge } = useMonthlyReminder(props.isInCSAFlow);
  useEffect(() => {
    if (isOpen) track('rg_set_your_limits_popup_shown');
  }, [isOpen]);

  // Builds a press handler and runs nothing itself, which is why it can be called while rendering.
  // Without a next step it just tracks and closes.
  const choose = (event: string, goOn?: () => void) => () => {
    track(event);
    close();
    goOn?.();
  };
  const decline = 'rg_set_your_limits_rejected';
  return (
    <Overlay
      open={isOpen}
      mustBeRead
      onOpenChange={choose(decline)}
      size="lg"
      zIndex={LAYER_Z_INDEX.notice}
      dataQa="rg-monthly-reminder"
      content={{
        icon: { name: 'brand_vrn_responsible_gaming_color', size: '3xl', accessibilityLabel: 'Responsible gaming' },
        title: 'Set your limits',
      }}
    >
      <Body className="text-center">
        Decide how much you deposit and bet, and for how long you play. It takes a minute, and the limits hold at once.
      </Body>
      <View className="gap-sm">
        <Button
          fluid
          size="lg"
          text="Set Gaming Limits"
          onPress={choose('rg_set_your_limits_navigated_limits', props.onSetGamingLimits)}
        />
        <Button
          fluid
          size="lg"
          type="secondary"
          text="Self-Exclusion"
          onPress={choose('rg_set_your_limits_navigated_se', props.onSelfExclusion)}
        />
        <Button fluid size="lg" type="minimal" text="I have read this" onPress={choose(decline, acknowledge)} />
      </View>
    </Overlay>
  );
}
