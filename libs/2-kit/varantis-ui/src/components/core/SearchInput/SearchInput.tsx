import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { DeviceSpeechService } from '../Dictation/DeviceSpeechService';
import type { SpeechService } from '../Dictation/types';
import { useDictation } from '../Dictation/useDictation';
import { Icon } from '../Icon/Icon';
import { Input } from '../Input/Input';
import type { InputHandle } from '../Input/types';
import { useInputHandle } from '../Input/useInputHandle';
import { Pressable } from '../Pressable/Pressable';

interface SearchInputProps {
  ref?: Ref<InputHandle>;
  /** Without it the input keeps its text itself. */
  value?: string;
  placeholder?: string;
  /** Every change, also the one made by the clear control or by speech. */
  onChange?: (text: string) => void;
  onSubmit?: (text: string) => void;
  onFocus?: () => void;
  /** False leaves the microphone out; a service of one's own replaces the device's. */
  dictation?: boolean | SpeechService;
  /** Its screen lies under another, so it must not go on listening. */
  isCovered?: boolean;
  onDictationPress?: () => void;
  onPermissionDenied?: () => void;
  className?: string;
  style?: ViewStyle;
  testID?: string;
}

function Control({
  icon,
  label,
  color,
  onPress,
}: {
  icon: string;
  label: string;
  color?: string;
  onPress: () => void;
}) {
  return (
    <Pressable role="button" aria-label={label} hitSlop={14} onPress={onPress}>
      <Icon name={icon} size="md" color={color ?? 'fg-moderate'} decorative />
    </Pressable>
  );
}

const createService = (dictation: SearchInputProps['dictation']): SpeechService | null => {
  if (typeof dictation === 'object') return dictation;
  return dictation !== false && DeviceSpeechService.isAvailable() ? new DeviceSpeechService() : null;
};

/** A search field that can be cleared and, where the device recognises speech, spoken to. */
export function SearchInput(props: SearchInputProps) {
  const {
    placeholder = 'Search...',
    onSubmit,
    onFocus,
    onDictationPress,
    onPermissionDenied,
    className,
    style,
    testID,
  } = props;
  const input = useInputHandle<InputHandle>(props.ref);
  const [typed, setTyped] = useState('');
  const [service] = useState(() => createService(props.dictation));
  const { isListening, start, stop } = useDictation(service, { onPermissionDenied });
  const text = props.value ?? typed;

  const stopListening = useEffectEvent(stop);
  useEffect(() => {
    if (props.isCovered) stopListening();
  }, [props.isCovered]);

  const change = (next: string) => {
    setTyped(next);
    props.onChange?.(next);
  };
  const clear = () => {
    change('');
    // The control goes with the text, and the focus would go with it.
    input.current?.focus();
  };
  const toggleDictation = () => {
    onDictationPress?.();
    if (isListening) stop();
    else void start(change);
  };

  return (
    <View className={className} style={style}>
      <Input
        ref={input}
        testID={testID}
        type="search-input"
        size="md"
        value={text}
        placeholder={placeholder}
        accessibilityLabel={placeholder.replace(/\.+$/, '')}
        returnKeyType="search"
        leadingIcon={<Icon name="icon_ui_search" size="md" color="fg-moderate" decorative />}
        trailingIconEnd={
          <View className="flex-row items-center gap-sm">
            {text !== '' && <Control icon="icon_ui_x" label="Clear search" onPress={clear} />}
            {service && (
              <Control
                icon="icon_ui_microphone"
                label={isListening ? 'Stop dictation' : 'Search by voice'}
                color={isListening ? 'fg-primary' : undefined}
                onPress={toggleDictation}
              />
            )}
          </View>
        }
        onChange={change}
        onFocus={() => onFocus?.()}
        onSubmitEditing={() => onSubmit?.(text)}
      />
    </View>
  );
}
