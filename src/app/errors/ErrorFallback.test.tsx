/*
 * Checks that a double tap which crashes a screen cannot also press "Try again" on the error
 * screen that takes its place. The time between taps is set by hand, so nothing has to wait.
 */
import { createEvent, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { Press } from "@/components/buttons/Press";
import { Text } from "@/components/text/Text";
import { store } from "@/store/store";
import { ErrorFallbackNavigator } from "./ErrorFallbackNavigator";

jest.mock("../navigation/screenGroups", () => ({}));

/**
 * An event's own `timeStamp` is read-only, so the values are defined over it on the event object.
 */
function tap(text: string, timeStamp: number) {
  const event = createEvent.click(screen.getByText(text));
  fireEvent(
    screen.getByText(text),
    Object.defineProperties(event, {
      timeStamp: { value: timeStamp },
      pageX: { value: 0 },
      pageY: { value: 0 },
    }),
  );
}

test("the second tap of a double tap on what failed does not start the app again", () => {
  const reset = jest.fn();
  const { rerender } = render(
    <Press onPress={() => undefined}>
      <Text>Open</Text>
    </Press>,
  );
  tap("Open", 1000);
  rerender(
    <Provider store={store}>
      <ErrorFallbackNavigator resetError={reset} />
    </Provider>,
  );
  // 200 ms after the first tap, so it is ignored; the one at 3000 comes late enough to count.
  tap("Try again", 1200);
  expect(reset).not.toHaveBeenCalled();
  tap("Try again", 3000);
  expect(reset).toHaveBeenCalledTimes(1);
});
