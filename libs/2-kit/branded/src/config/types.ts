interface IconText {
  iconName: string;
  text: string;
}

/** One step of the start: what it is about, the one thing to do, and the way on without it. */
export interface StepContent {
  title: string;
  body: string;
  action: string;
  skip: string;
}

interface LocationContent extends StepContent {
  benefits: readonly IconText[];
  /** After a refusal: how to change one's mind. */
  access: StepContent & { steps: readonly IconText[] };
}

interface NotificationsContent extends StepContent {
  /** The notifications that the picture shows. */
  examples: readonly IconText[];
  benefits: readonly IconText[];
}

export interface SplashSettings {
  showLaurel?: boolean;
}

export interface JurisdictionOverride {
  splash?: Partial<SplashSettings>;
  location?: Partial<LocationContent>;
  notifications?: Partial<NotificationsContent>;
}

export interface BrandConfig {
  splash: SplashSettings;
  content: {
    network: StepContent & { stillOffline: string };
    location: LocationContent;
    notifications: NotificationsContent;
    bluetooth: StepContent;
    stateSelector: StepContent & { search: string; noMatch: string };
  };
  /** Name of the theme variable with the dark background of the start. */
  bgToken: { darkVar: string };
  jurisdictionOverrides?: Readonly<Record<string, JurisdictionOverride>>;
}
