// The store's functions for code that the store itself is built from: it reaches the store here and never
// imports it. `store/store.ts` fills the slots once and gives `AppState` its shape.

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the store declares its keys
export interface AppState {}

type Dispatch = (action: any) => any;

let stateGetter: (() => AppState) | undefined;
let dispatcher: Dispatch | undefined;

export function setStoreAccessors(getState: () => AppState, dispatch: Dispatch) {
  stateGetter = getState;
  dispatcher = dispatch;
}

export function getState(): AppState {
  if (!stateGetter) throw new Error("Store accessors not set yet");
  return stateGetter();
}

export const dispatch: Dispatch = (action) => {
  if (!dispatcher) throw new Error("Store accessors not set yet");
  return dispatcher(action);
};
