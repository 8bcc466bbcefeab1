/*
 * Lets the player choose a state by hand, with a search that narrows the list. Search and pick
 * live in the component until goOn hands the pick to selectJurisdiction; the step then ends only
 * if that state has become the current one. For a player who may have a session, goOn also passes
 * moveLoggedOut, which logs out, sets the state and finishes the step itself. The lower button
 * leaves without choosing.
 */
import { useBrandedAssets } from '@varantis/branded';
import { authService, authState, AuthStatus } from '@varantis/core-auth';
import {
  getCurrentJurisdiction,
  getSortedJurisdictionOptions,
  selectJurisdiction,
  setCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { Button } from '@varantis/ui/Button';
import { Input } from '@varantis/ui/Input';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Body, Heading } from '@varantis/ui/Typography';
import { useVUITheme } from '@varantis/ui/theme';
import { useState } from 'react';
import { Image, KeyboardAvoidingView, Platform, ScrollView, View } from 'react-native';
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { useInsets } from '@varantis/ui/Layer';
import { finishStep, onFirstTap } from '../store/onboardingStore';
import { matchOptions } from './matchOptions';

/**
 * Elsewhere a player who is logged in is moved together with their session, but that takes the platform of the state
 * that they leave, which is down. They log in again in the other one.
 */
async function moveLoggedOut(code: string): Promise<void> {
  // A logout that fails must not stop the move: without the catch, the lines below would never
  // run.
  await authService.logout().catch(() => undefined);
  // Set before the step is finished, so that whatever comes next already finds the new state.
  setCurrentJurisdiction(code);
  finishStep('stateSelector');
}

export function StateSelectorScreen({ config }: { config: OnboardingConfig }) {
  const { stateSelector } = config.content;
  const { top } = useInsets();
  const { mode } = useVUITheme();
  const { BG_Dark, BG_Light } = useBrandedAssets();
  const background = mode === 'dark' ? BG_Dark : BG_Light;
  const [search, setSearch] = useState('');
  // Kept apart from the search: a pick stays valid when its row is filtered out.
  const [picked, setPicked] = useState<string>();
  // Whoever comes from the outage page of their state can return to it.
  const [current] = useState(() => getCurrentJurisdiction()?.jurisdictionCode);
  // An empty search keeps the whole list: it is looked for as a single space, and matchOptions
  // puts a space before each label.
  const options = matchOptions(getSortedJurisdictionOptions(), search);

  function goOn() {
    // With a state set on arrival, any status but UNAUTHENTICATED counts as a session, even one
    // that isn't settled yet. It is peeked at, since a press needs its value just once.
    const hasSession = current !== undefined && authState.status.peek() !== AuthStatus.UNAUTHENTICATED;
    // moveLoggedOut sets the state only after waiting for the logout, so the comparison below may
    // still see the old one. The step then ends in moveLoggedOut.
    selectJurisdiction(picked ?? null, hasSession ? { onCrossStateActivation: moveLoggedOut } : {});
    // A state with an app of its own opens that app's page and is not chosen here.
    if (getCurrentJurisdiction()?.jurisdictionCode === picked) finishStep('stateSelector');
  }

  // The lower button is wrapped in onFirstTap because it may lie where the last step had its own:
  // a press within 400 ms of leaving that step is dropped. The main button is disabled until
  // something is picked.
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={Platform.OS !== 'web'}
      className="flex-1 bg-bg-base"
      style={{ paddingTop: top }}
    >
      {background && (
        <Image source={background} resizeMode="cover" aria-hidden className="absolute inset-0 h-full w-full" />
      )}
      <View className="w-full max-w-md gap-sm self-center px-lg pb-md pt-xl">
        <Heading size="2xl-bold" accessibilityRole="header" aria-level={1}>
          {stateSelector.title}
        </Heading>
        <Body size="lg" color="fg-moderate">
          {stateSelector.body}
        </Body>
        <Input
          type="search"
          value={search}
          onChange={setSearch}
          placeholder={stateSelector.search}
          accessibilityLabel={stateSelector.search}
          leadingIcon="icon_ui_search"
          autoCorrect={false}
        />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerClassName="w-full max-w-md self-center px-lg pb-lg"
      >
        <RadioGroup
          accessibilityLabel={stateSelector.title}
          options={options.map(({ code, label }) => ({ value: code, label }))}
          value={picked}
          onChange={setPicked}
        />
        {options.length === 0 && (
          <Body color="fg-moderate" className="py-xl text-center">
            {stateSelector.noMatch}
          </Body>
        )}
      </ScrollView>
      <View className="border-t border-border-default bg-bg-default">
        <View className="w-full max-w-md gap-xs self-center px-lg pb-md pt-sm">
          <Button size="lg" fluid text={stateSelector.action} disabled={!picked} onPress={goOn} />
          <Button
            type="minimal"
            fluid
            text={current ? 'Go back' : stateSelector.skip}
            onPress={onFirstTap(() => finishStep('stateSelector'))}
          />
        </View>
      </View>
    </KeyboardAvoidingView>
  );
}
