/*
 * Turns typed text into address suggestions and a chosen suggestion into a full address. A typed
 * text waits for a pause, while a choice is looked up at once, and both go through run. The
 * counter in latest is shared by all of them: whatever starts or cancels work raises it, and an
 * answer counts only if the number is still its own.
 */
import { useEffect, useRef, useState } from 'react';
import {
  findAddresses,
  retrieveAddress,
  type AddressCountry,
  type AddressSuggestion,
  type RetrievedAddress,
} from './addressLookup';
import { filterPOBoxSuggestions } from './addressRules';

const TYPING_PAUSE_MS = 300;
const LEAST_LENGTH = 3;

interface AddressSearchOptions {
  country: AddressCountry;
  onAddress: (address: RetrievedAddress) => void;
}

/** Looks up what is typed once the player pauses. The latest question alone is answered. */
export function useAddressSearch({ country, onAddress }: AddressSearchOptions) {
  const [suggestions, setSuggestions] = useState<AddressSuggestion[]>([]);
  const [status, setStatus] = useState<'idle' | 'searching' | 'empty' | 'failed'>('idle');
  const latest = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const stop = () => {
    latest.current += 1;
    clearTimeout(timer.current);
  };
  // On unmount this drops the waiting timer and makes a pending answer stale.
  useEffect(() => stop, []);

  async function run<T>(work: () => Promise<T>, onAnswer: (answer: T) => void): Promise<void> {
    stop();
    // Taken after stop has raised the counter. If this run holds 4 and a later one makes it 5, the
    // answer or failure of this one is ignored.
    const own = latest.current;
    setStatus('searching');
    try {
      const answer = await work();
      if (own === latest.current) onAnswer(answer);
    } catch {
      if (own !== latest.current) return;
      setSuggestions([]);
      setStatus('failed');
    }
  }

  const find = (text: string, container?: string) =>
    run(
      () => findAddresses(text, country, container),
      (found) => {
        const usable = filterPOBoxSuggestions(found);
        setSuggestions(usable);
        setStatus(usable.length > 0 ? 'idle' : 'empty');
      },
    );

  return {
    suggestions,
    status,
    search(text: string) {
      // Also done for text that is too short, so a late answer can't refill a list that was just
      // cleared.
      stop();
      if (text.trim().length >= LEAST_LENGTH) {
        timer.current = setTimeout(() => void find(text.trim()), TYPING_PAUSE_MS);
        return;
      }
      setSuggestions([]);
      setStatus('idle');
    },
    choose({ Id, Type, Text }: AddressSuggestion) {
      // Anything but a single address is a group, so its id becomes the container of a further
      // search, without the typing pause.
      if (Type !== 'Address') return find(Text, Id);
      return run(
        () => retrieveAddress(Id),
        (address) => {
          setSuggestions([]);
          setStatus('idle');
          onAddress(address);
        },
      );
    },
  };
}
