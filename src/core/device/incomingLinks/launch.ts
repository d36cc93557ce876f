// Android can end the app's activity and start another in the same process: the root then mounts again, with a start
// link of its own, while modules keep their values. What holds once for each start is therefore noted by this number.
let launch = 0;

/** The root calls this when it mounts. */
export const beginLaunch = () => ++launch;

export const currentLaunch = () => launch;
