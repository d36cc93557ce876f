import * as SplashScreen from "expo-splash-screen";
import { Component, type ReactNode } from "react";
import { crashReporting } from "@/core/services/crashReporting/crashReporting";
import { ErrorFallbackNavigator } from "./ErrorFallbackNavigator";

/** Shows the error screen in place of everything inside it; resetting mounts the inside afresh. */
export class CrashBoundary extends Component<{ children: ReactNode }, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: unknown) {
    crashReporting.captureException(error, { tags: { location: "render" } });
    // After an error at start it would cover the error screen for good.
    SplashScreen.hide();
  }

  private readonly reset = () => this.setState({ hasError: false });

  override render() {
    return this.state.hasError ? <ErrorFallbackNavigator resetError={this.reset} /> : this.props.children;
  }
}
