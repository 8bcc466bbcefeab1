/** What a step shows above its form when something did not work. */
export interface FlowNotification {
  status: 'negative' | 'positive' | 'alert' | 'info';
  title: string;
  description?: string;
  primaryAction?: { label: string; onPress: () => void };
}
