import type { ReactNode } from 'react';
import { View, type Role } from 'react-native';

interface CarouselWrapperProps {
  id: string;
  role: Role;
  itemsDescription?: string;
  className: string;
  children: ReactNode;
  testID?: string;
}

export function CarouselWrapper({ itemsDescription, ...rest }: CarouselWrapperProps) {
  const description = { 'aria-roledescription': 'carousel' };
  return (
    <View
      {...rest}
      accessibilityLabel={`Carousel ${itemsDescription ? `for ${itemsDescription}` : rest.id}`}
      {...description}
      tabIndex={-1}
    />
  );
}
