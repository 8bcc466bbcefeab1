/*
 * Turns typing, dictation and submitted texts into queries for the search page. The text lives
 * here, and a trimmed, shortened form of it goes to onQuery after a pause. Submitting skips that
 * pause and also calls onSubmit, whether it comes from the input or from the parent through the
 * ref. A refused microphone permission opens an alert that can lead to the device's settings.
 */
import { permissions } from '@varantis/platform';
import { trackSearchDictationClick, TrackingSection } from '@varantis/sportsbook-shared/tracking';
import type { InputHandle } from '@varantis/ui/Input';
import { Overlay } from '@varantis/ui/Overlay';
import { SearchInput } from '@varantis/ui/SearchInput';
import { useIsFocused } from 'expo-router';
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Platform } from 'react-native';

const TYPING_PAUSE_MS = 250;
/** The text travels in a URL, which a pasted page would burst. */
const MAX_QUERY_LENGTH = 100;

/**
 * Array.from splits by code point, so the cut can't leave half of an emoji's surrogate pair, which
 * could not be encoded in a URL.
 */
const toQuery = (text: string) => Array.from(text.trim()).slice(0, MAX_QUERY_LENGTH).join('');

function MicrophoneAlert({ open, onClose }: { open: boolean; onClose: () => void }) {
  const openSettings = () => {
    // Closed first, so the alert isn't still open when the player returns from the settings.
    onClose();
    void permissions.openSettings();
  };
  // A page can't open the browser's settings.
  const buttons =
    Platform.OS === 'web'
      ? { primaryCta: 'Not now', primaryButton: { onPress: onClose } }
      : {
          primaryCta: 'Open Settings',
          primaryButton: { onPress: openSettings },
          secondaryCta: 'Not now',
          secondaryButton: { onPress: onClose },
        };
  return (
    <Overlay
      open={open}
      size="sm"
      showClose={false}
      zIndex="top"
      onOpenChange={onClose}
      content={{
        title: 'Microphone access needed',
        body: 'Enable microphone access in Settings to search by voice.',
        ...buttons,
      }}
    />
  );
}

export interface SearchFieldHandle {
  /** As if the player had typed the text and submitted it. */
  submit: (text: string) => void;
}

interface SearchFieldProps {
  ref?: Ref<SearchFieldHandle>;
  placeholder: string;
  /** When the typing pauses; at once for an emptied field or a submitted text. */
  onQuery: (query: string) => void;
  onSubmit: (query: string) => void;
}

/** Keeps the text to itself, so that a keystroke redraws nothing else. */
export function SearchField({ ref, placeholder, onQuery, onSubmit }: SearchFieldProps) {
  const [text, setText] = useState('');
  const [isAlertOpen, setIsAlertOpen] = useState(false);
  const isFocused = useIsFocused();
  const input = useRef<InputHandle>(null);
  useEffect(() => input.current?.focus(), []);

  // Spaces at the ends don't count: "cat" and "cat " give the same query, so the added space
  // doesn't restart the timer below.
  const query = toQuery(text);
  useEffect(() => {
    const timer = setTimeout(() => onQuery(query), query ? TYPING_PAUSE_MS : 0);
    // Another keystroke within 250 ms cancels the waiting report, so only the last text of a burst
    // is sent.
    return () => clearTimeout(timer);
  }, [query, onQuery]);

  // The pause may still report the same query a second time afterwards, so onQuery has to tolerate
  // repeats.
  const submit = (submitted: string) => {
    setText(submitted);
    onQuery(toQuery(submitted));
    onSubmit(toQuery(submitted));
  };
  useImperativeHandle(ref, () => ({ submit }));

  return (
    <>
      <SearchInput
        ref={input}
        testID="search-input"
        value={text}
        placeholder={placeholder}
        isCovered={!isFocused}
        onChange={setText}
        onSubmit={submit}
        onDictationPress={() => trackSearchDictationClick(TrackingSection.SEARCH)}
        onPermissionDenied={() => setIsAlertOpen(true)}
      />
      <MicrophoneAlert open={isAlertOpen} onClose={() => setIsAlertOpen(false)} />
    </>
  );
}
