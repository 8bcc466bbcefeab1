import { Button } from '@varantis/ui/Button';
import { getThemeMode, setTheme, themeInMode, useVUITheme } from '@varantis/ui/theme';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

const COUNT = 300;
const items = Array.from({ length: COUNT }, (_, index) => index);
const press = () => {};

const kinds: Record<string, (index: number) => ReactNode> = {
  buttons: (index) => <Button key={index} text="Place bet" onPress={press} />,
  pressables: (index) => (
    <Pressable key={index} role="button" onPress={press}>
      <Text>Place bet</Text>
    </Pressable>
  ),
};

interface Run {
  kind: string;
  since: number;
}

function Items({ run, onMounted }: { run: Run; onMounted: (ms: number) => void }) {
  useLayoutEffect(() => {
    onMounted(performance.now() - run.since);
  }, [run, onMounted]);
  return <View className="flex-row flex-wrap gap-2xs">{items.map((index) => kinds[run.kind]?.(index))}</View>;
}

/** Mounts 300 buttons or 300 plain pressables, and tells how long that took. */
export default function BenchButtons() {
  const { theme } = useVUITheme();
  const [run, setRun] = useState<Run>();
  const [mountedMs, setMountedMs] = useState<number>();
  const choose = (kind?: string) => {
    setMountedMs(undefined);
    setRun(kind ? { kind, since: performance.now() } : undefined);
  };
  return (
    <ScrollView className="flex-1 bg-bg-base" contentContainerClassName="gap-sm p-sm">
      <View className="flex-row gap-md">
        {Object.keys(kinds).map((kind) => (
          <Text key={kind} role="button" className="text-fg-default" onPress={() => choose(kind)}>
            {kind}
          </Text>
        ))}
        <Text role="button" className="text-fg-default" onPress={() => choose()}>
          none
        </Text>
        <Text
          role="button"
          className="text-fg-default"
          onPress={() => setTheme(themeInMode(theme, getThemeMode(theme) === 'dark' ? 'light' : 'dark'))}
        >
          theme
        </Text>
      </View>
      <Text testID="bench-report" className="text-fg-default">
        {run ? (mountedMs?.toFixed(2) ?? 'mounting') : 'empty'}
      </Text>
      {run && <Items key={run.since} run={run} onMounted={setMountedMs} />}
    </ScrollView>
  );
}
