// Branch, as react-native-branch, its config plugin and the SDK beneath them treat an activity's intents. Its answers
// say less than they seem to: an address is missing from most, and one can be an earlier link's.
/* global host, phone */

const initSessionEvents = {
  INIT_SESSION_SUCCESS: "RNBranch.initSessionSuccess",
  INIT_SESSION_ERROR: "RNBranch.initSessionError",
  INIT_SESSION_START: "RNBranch.initSessionStart",
};
const alreadyOpen =
  'Warning. Session initialization already happened. To force a new session, set intent extra, "branch_force_new_session", to true.';

/** An address in which the SDK suspects a secret stays on the phone: this goes out in its place, and comes back. */
const secret = /[/:?#].*\b(password|(o?auth|access)(.?token)?)\b/i;

let isNewIntent = true;
let isOpen = false;
/** Until the app's script listens, the latest session to open is kept (branch.json). */
let deferred;
let isDeferring = true;
/** Where the answers go. It names the address that it was made for, if that was new. */
let listener;
let latest = null;

function announce({ link = null }) {
  if (isNewIntent) phone.emit(initSessionEvents.INIT_SESSION_START, { uri: link });
  isNewIntent = false;
}

const listenerFor = (uri) => (params, error) => {
  latest = { params, error, uri };
  phone.emit(initSessionEvents[error ? "INIT_SESSION_ERROR" : "INIT_SESSION_SUCCESS"], { ...latest });
};

function openSession(intent, answer) {
  if (isDeferring) return void (deferred = () => openSession(intent, answer));
  if (isOpen && !intent.isForced) return answer({}, alreadyOpen);
  intent.isForced = false;
  isOpen = true;
  const data = { "+clicked_branch_link": false, "+is_first_session": false };
  // A web address counts once. One of the app's own scheme comes again with each return to the app.
  if (intent.link && !intent.isUsed)
    data["+non_branch_link"] = secret.test(intent.link) ? secret.source : intent.link;
  intent.isUsed = /^http/.test(intent.link);
  host.setTimeout(() => answer(data, null), 50);
}

if (phone.serviceModules.RNBranch) {
  Object.assign(phone.modules.RNBranch, initSessionEvents, {
    getConstants: () => initSessionEvents,
    redeemInitSessionResult: async () => latest,
    notifyNativeToInit() {
      if (isOpen) return;
      isDeferring = false;
      deferred?.();
    },
  });
  phone.branch = {
    onResume(intent) {
      listener = listenerFor((isNewIntent && intent.link) || null);
      announce(intent);
      openSession(intent, listener);
    },
    onNewIntent(intent) {
      isNewIntent = true;
      intent.isForced = true;
      announce(intent);
      openSession(intent, listener);
    },
    onStop: () => void (isOpen = false),
  };
}
