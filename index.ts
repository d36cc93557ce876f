/*
 * Registers the root component, after the browser module has been imported for its side effects.
 */
import { registerRootComponent } from "expo";
import "@/app/browser";
import { App } from "@/app/App";

registerRootComponent(App);
