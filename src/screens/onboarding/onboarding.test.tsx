import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { Provider } from "react-redux";
import { SafeAreaFrame } from "@test/SafeAreaFrame";
import { getOnboardingCompletedAt, shouldAskForOneTimeSurvey } from "@/core/device/flags";
import { logger } from "@/core/logger";
import { navigationRef } from "@/core/navigation";
import { AuthError } from "@/core/services/auth/types";
import { noteUpdatesStatus } from "@/core/services/updates/updatesState";
import { store } from "@/store/store";
import { scaledSize } from "./controls/Image";
import { goToNextScreen } from "./flow";
import { OnboardingNavigator } from "./OnboardingNavigator";

/**
 * Jest lifts jest.mock above the imports and lets a factory refer to outer variables only if their
 * names start with "mock". The factories below wrap these in functions, so they are read at the
 * call, when they have been assigned.
 */
const mockHasReview = jest.fn(async () => false);
const mockFacebook = jest.fn();
const mockReadCheckpoint = jest.fn();
jest.mock("@/core/device/storeReview", () => ({ hasStoreReview: () => mockHasReview() }));
jest.mock("@/store/session/signIn", () => ({
  ...jest.requireActual("@/store/session/signIn"),
  signInWithFacebook: () => mockFacebook(),
}));
jest.mock("@/core/device/flags", () => ({
  ...jest.requireActual("@/core/device/flags"),
  getOnboardingCheckpoint: () => mockReadCheckpoint(),
}));

const Root = createNativeStackNavigator();
const Tabs = () => null;

async function openAt(checkpoint: string | Error) {
  // Throwing inside the async function gives a rejected promise, as a failed read of the storage
  // would.
  mockReadCheckpoint.mockImplementation(async () => {
    if (checkpoint instanceof Error) throw checkpoint;
    return checkpoint;
  });
  render(
    <Provider store={store}>
      <SafeAreaFrame>
        <NavigationContainer ref={navigationRef}>
          <Root.Navigator screenOptions={{ headerShown: false }}>
            <Root.Screen name="OnboardingNavigator" component={OnboardingNavigator} />
            <Root.Screen name="BottomTabNavigator" component={Tabs} />
          </Root.Navigator>
        </NavigationContainer>
      </SafeAreaFrame>
    </Provider>,
  );
  // Lets the promise of the checkpoint settle and React render its result before a test looks at
  // the page.
  await act(async () => {});
}

const rootRoutes = () => navigationRef.getRootState()!.routes.map(({ name }) => name);

afterEach(() => jest.useRealTimers());

test("a checkpoint that cannot be read counts as none", async () => {
  await openAt(new Error("The storage is full"));
  await screen.findByText("starts here");
});

test("the plan takes six and a half seconds, with no way on or back before", async () => {
  // The fake clock must be in place before the screen mounts, because the screen sets its timers
  // then.
  jest.useFakeTimers();
  await openAt("PlanStatus");
  // Each round checks a figure and then moves on by a second, so the loop ends at 6000 ms. The 499
  // ms after it reach 6499, where no button may show yet, and one more reaches 6500.
  for (const percentage of ["0%", "19%", "38%", "55%", "73%", "91%"]) {
    screen.getByText(percentage);
    act(() => jest.advanceTimersByTime(1000));
  }
  act(() => jest.advanceTimersByTime(499));
  expect(screen.queryAllByRole("button")).toEqual([]);
  act(() => jest.advanceTimersByTime(1));
  screen.getByText("Continue");
  screen.getByLabelText("Back");
});

test("a Facebook account that is in use elsewhere does not hold the onboarding up", async () => {
  mockFacebook.mockRejectedValue(new AuthError("auth/credential-already-in-use", "In use"));
  await openAt("SaveProgress");
  fireEvent.click(screen.getByText("Sign in with Facebook"));
  await screen.findByText("Let's get started!");
});

test("a mandatory update keeps the user on the last page until it is over", async () => {
  await openAt("RequestRating");
  noteUpdatesStatus("mandatory");
  fireEvent.click(screen.getByText("Continue"));
  await waitFor(async () => expect(await getOnboardingCompletedAt()).toBeTruthy());
  // The completion time is stored before the way out is tried, so its presence shows that the
  // press was handled. The survey flag is still unset because leaving stopped ahead of it.
  expect([rootRoutes(), await shouldAskForOneTimeSurvey()]).toEqual([["OnboardingNavigator"], true]);

  noteUpdatesStatus("up_to_date");
  fireEvent.click(screen.getByText("Continue"));
  await waitFor(() => expect(rootRoutes()).toEqual(["BottomTabNavigator"]));
  expect(await shouldAskForOneTimeSurvey()).toBe(false);
});

test("a store prompt that fails ends the onboarding without a press", async () => {
  const logged = jest.spyOn(logger, "error").mockImplementation();
  // Only the first call rejects. Later ones fall back to the default of false.
  mockHasReview.mockRejectedValueOnce(new Error("No store"));
  await openAt("RequestRating");
  await waitFor(() => expect(rootRoutes()).toEqual(["BottomTabNavigator"]));
  expect(logged).toHaveBeenCalledWith("Store review error:", expect.any(Error));
});

// An undefined flow means the fallback one. The third case does have a neighbour, "Done", but that
// is an end mark and must not be navigated to.
test.each([
  ["RequestRating", undefined],
  ["Paywall", undefined],
  ["Intro", ["Intro", "Done"]],
])("nothing follows %s in the flow %j", (screenKey, flow) => {
  const navigate = jest.fn();
  goToNextScreen({ navigate }, screenKey, flow);
  expect(navigate).not.toHaveBeenCalled();
});

// With one side given, the other follows from the picture's own ratio: 200 of 1000 is a fifth, and
// a fifth of 500 is 100. With both given they are taken as they are, even if the ratio differs.
test.each([
  [{ width: 200 }, { width: 200, height: 100 }],
  [{ height: 100 }, { width: 200, height: 100 }],
  [
    { width: 30, height: 40 },
    { width: 30, height: 40 },
  ],
])("a picture of 1000 by 500 that is given %j", (given, size) => {
  expect(scaledSize(given, { width: 1000, height: 500 })).toEqual(size);
});
