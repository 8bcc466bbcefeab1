import { type ComponentType, useState } from 'react';

/** Keeps what is typed or chosen, as the owner of such a component does. */
export const owned = <Props extends { value?: string }>(
  Component: ComponentType<Props>,
  report: keyof Props & string = 'onChange' as keyof Props & string,
) =>
  function Owned(props: Props) {
    const [value, setValue] = useState(props.value ?? '');
    return <Component {...props} value={value} {...{ [report]: setValue }} />;
  };
