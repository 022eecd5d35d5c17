/*
 * Checks the life of a screen's header in the top bar: set on mounting, replaced when the title
 * changes, removed on unmounting.
 */
import { render } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { MobileHeaderContext, useMobileHeader, type MobileHeader } from './mobileHeader';

/**
 * Stands for a real screen: it hands its props to the hook and draws nothing.
 */
function Screen(header: MobileHeader) {
  useMobileHeader(header);
  return null;
}

test('a screen sets the top bar while it is shown, and its side parts only change with the title', () => {
  // Plays the phone frame. It owns the header state and prints it as JSON into an `output`, whose
  // role is `status`, so the test can read it as text.
  function Frame({ screen }: { screen?: MobileHeader }) {
    const [header, setHeader] = useState<MobileHeader>();
    return (
      <MobileHeaderContext value={{ header, setHeader }}>
        <output>{JSON.stringify(header)}</output>
        {screen && <Screen {...screen} />}
      </MobileHeaderContext>
    );
  }
  const { rerender, getByRole } = render(<Frame screen={{ title: 'Sala', trailing: 1 }} />);
  const header = () => getByRole('status').textContent;
  expect(header()).toBe('{"title":"Sala","trailing":1}');

  rerender(<Frame screen={{ title: 'Sala', trailing: 2 }} />);
  // The title is the same, so the effect doesn't run again and the new `trailing` isn't passed on.
  expect(header()).toBe('{"title":"Sala","trailing":1}');
  rerender(<Frame screen={{ title: 'Tavolo 4', trailing: 2 }} />);
  expect(header()).toBe('{"title":"Tavolo 4","trailing":2}');
  rerender(<Frame />);
  // Unmounting sets the header to undefined, for which `JSON.stringify` gives nothing to print.
  expect(header()).toBe('');
});
