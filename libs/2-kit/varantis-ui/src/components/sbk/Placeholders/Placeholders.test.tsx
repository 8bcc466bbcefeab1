/*
 * Draws each placeholder twice and checks its warning and its text, both built from the key it has
 * in the table.
 */
import { render, screen } from '@testing-library/react-native';
import { ButtonGroup } from '../../core/ButtonGroup/ButtonGroup';
import { Countdown } from '../Countdown/Countdown';
import { EventHeader, MarketFixture } from './Placeholders';

it.each(Object.entries({ ButtonGroup, Countdown, EventHeader, MarketFixture }))(
  '%s tells the log each time it is drawn',
  (name, Placeholder) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
    render(
      <>
        <Placeholder />
        <Placeholder />
      </>,
    );
    // Two entries are needed: a warning given only once per component would fail here.
    expect(warn.mock.calls).toEqual([[`${name} component: Rendered`], [`${name} component: Rendered`]]);
    expect(screen.getAllByText(`Varantis UI ${name} component`)).toHaveLength(2);
    warn.mockRestore();
  },
);
