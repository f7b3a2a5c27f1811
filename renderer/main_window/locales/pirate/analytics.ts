export const analytics = {
  consent: {
    title: 'Help improve Corvane',
    description:
      'Share anonymous usage data so we can see which features are used and where to focus. It stays off unless you turn it on, and you can change it any time in Settings > Support.',
    collectedTitle: "What's shared",
    collected:
      'Which features, settings and flight options you use, how the app runs (startup time, window size, errors), plus app and X\u2011Plane version, OS and region.',
    notCollectedTitle: 'Never shared',
    notCollected:
      'Your IP address, file paths, companion app names, SimBrief ID or anything you type.',
    privacyLink: 'Privacy policy',
    accept: 'Share usage data',
    decline: 'No thanks',
  },
};
