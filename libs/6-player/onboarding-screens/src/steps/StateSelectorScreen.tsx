import { useBrandedAssets } from '@varantis/branded';
import { getCurrentJurisdiction, getSortedJurisdictionOptions, selectJurisdiction } from '@varantis/core-jurisdiction';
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

export function StateSelectorScreen({ config }: { config: OnboardingConfig }) {
  const { stateSelector } = config.content;
  const { top } = useInsets();
  const { mode } = useVUITheme();
  const { BG_Dark, BG_Light } = useBrandedAssets();
  const background = mode === 'dark' ? BG_Dark : BG_Light;
  const [search, setSearch] = useState('');
  const [picked, setPicked] = useState<string>();
  const options = matchOptions(getSortedJurisdictionOptions(), search);

  function goOn() {
    selectJurisdiction(picked ?? null);
    // A state with an app of its own opens that app's page and is not chosen here.
    if (getCurrentJurisdiction()) finishStep('stateSelector');
  }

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
            text={stateSelector.skip}
            onPress={onFirstTap(() => finishStep('stateSelector'))}
          />
        </View>
      </View>
    </KeyboardAvoidingView>
  );
}
