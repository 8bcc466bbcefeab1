import {
  DESKTOP_FORM_WIDTH,
  flowActions,
  getScreenTestId,
  isFirstScreen,
  PATHS,
  screens$,
  TABLET_FORM_WIDTH,
} from '@varantis/sign-up-journey/flow';
import { type StepAction, useStepAction } from '@varantis/sign-up-journey/views';
import { useInsets } from '@varantis/ui/Layer';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { cx } from '@varantis/ui/styling';
import { useNavigation, useRouter } from 'expo-router';
import { useMemo, useRef, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { ScrollViewContext } from '../fields/ScrollViewContext';
import { useStepConfig } from '../fields/stepConfig';
import { StepSubmitContext } from '../fields/StepSubmitContext';
import { headerBackAction, type StepNavigation } from './headerBackAction';
import { RegistrationHeader } from './RegistrationHeader';
import { useFocusOnShow } from './useFocusOnShow';
import { useSubmit } from './useSubmit';
import { useIsTablet } from './useIsTablet';

export interface RegistrationContainerProps {
  children: ReactNode;
  /** The primary button; null for a step that goes on by its own control, such as a list. */
  buttonCta?: string | null;
  /** What follows the step's checks, in place of the next step. */
  onValid?: StepAction;
  /** In place of the checks and all that follows them. */
  onSubmit?: StepAction;
  onBack?: () => void;
  isCtaDisabled?: boolean;
  afterButton?: ReactNode;
  /** No bar that shows how far the journey has come. */
  hideSteps?: boolean;
  contentAlign?: 'top' | 'center';
  /** In place of the standard header. */
  renderHeader?: (header: StepHeader) => ReactNode;
  /** Behind the whole step, in place of the page's plain colour. */
  backdrop?: ReactNode;
}

interface StepHeader {
  isFirst: boolean;
  /** How far the journey has come; none for a step outside of it. */
  progress?: { step: number; of: number };
  onBack: () => void;
  onExit: () => void;
}

/** With less space, as above the keyboard of a small phone, a fixed button would leave none for the form. */
const LEAST_HEIGHT_FOR_FIXED_BUTTON = 520;

/** The frame of every step: header, form and primary button. */
export default function RegistrationContainer(props: RegistrationContainerProps) {
  const { children, buttonCta = 'Continue', onSubmit, onBack, isCtaDisabled = false, contentAlign = 'top' } = props;
  const config = useStepConfig();
  const screens = useValue(screens$);
  const router = useRouter();
  const navigation = useNavigation<StepNavigation>();
  const view = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const scroll = useMemo(() => ({ view, content }), []);
  useFocusOnShow(config, content);

  const standard = useSubmit(props.onValid, buttonCta ?? undefined);
  const own = useStepAction(() => onSubmit?.());
  const { submit, isSubmitting } = onSubmit ? own : standard;

  const index = config ? screens.indexOf(config.id) : -1;
  const back = () => {
    if (onBack) return onBack();
    const stack = navigation.getState();
    const below = stack?.routes[stack.index - 1]?.name;
    const isEditing = config?.id === PATHS.DETAILS && below === PATHS.IDENTITY_REVIEW;
    if (isEditing || (below && screens[index - 1] === PATHS.DOC_UPLOAD_CAPTURE)) return navigation.goBack();
    headerBackAction({ navigation, navigate: router.dismissTo, currentScreenId: config?.id });
  };

  const { bottom } = useInsets();
  const isTablet = useIsTablet();
  const isDesktop = useIsDesktopWeb();
  const [isLow, setIsLow] = useState(false);
  // A desktop has no keyboard to stay above and no thumb to be near: there the button follows the fields.
  const buttonScrolls = isLow || isDesktop;
  const formWidth = isDesktop ? DESKTOP_FORM_WIDTH : isTablet ? TABLET_FORM_WIDTH : undefined;
  const column = { width: '100%', maxWidth: formWidth, alignSelf: 'center' } as const;

  const button =
    buttonCta === null && !props.afterButton ? null : (
      <View
        className={cx('gap-md px-lg pt-md', !buttonScrolls && !props.backdrop && 'bg-bg-default')}
        style={{ ...column, paddingBottom: Math.max(bottom, 16) }}
      >
        {buttonCta !== null && (
          <Button
            fluid
            size="lg"
            type="primary"
            text={buttonCta}
            testID="registration-continue"
            disabled={isCtaDisabled || isSubmitting}
            status={isSubmitting ? 'pending' : undefined}
            onPress={() => void submit()}
          />
        )}
        {props.afterButton}
      </View>
    );

  const header: StepHeader = {
    isFirst: index < 0 || isFirstScreen(index),
    progress: props.hideSteps || index < 0 ? undefined : { step: index + 1, of: screens.length },
    onBack: back,
    onExit: () => flowActions.showOverlay({ kind: 'exit-registration' }),
  };

  return (
    <ScrollViewContext value={scroll}>
      <StepSubmitContext value={isCtaDisabled || buttonCta === null ? null : submit}>
        <KeyboardAvoidingView behavior="padding" className="flex-1 bg-bg-default">
          {props.backdrop}
          <View
            className="flex-1"
            testID={getScreenTestId(config?.screen)}
            onLayout={({ nativeEvent }) => setIsLow(nativeEvent.layout.height < LEAST_HEIGHT_FOR_FIXED_BUTTON)}
          >
            {props.renderHeader ? props.renderHeader(header) : <RegistrationHeader {...header} />}
            <ScrollView
              ref={view}
              className="flex-1"
              contentContainerClassName={isDesktop ? 'pt-xl' : 'grow'}
              keyboardShouldPersistTaps="handled"
            >
              <View
                ref={content}
                className={cx('pb-md', !isDesktop && 'grow', contentAlign === 'center' && 'justify-center')}
                style={column}
              >
                {children}
              </View>
              {buttonScrolls && button}
            </ScrollView>
            {!buttonScrolls && button}
          </View>
        </KeyboardAvoidingView>
      </StepSubmitContext>
    </ScrollViewContext>
  );
}
