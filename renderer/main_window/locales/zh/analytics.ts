export const analytics = {
  consent: {
    title: '帮助改进 Corvane',
    description:
      '共享匿名使用数据，让我们了解哪些功能被使用、应把精力放在哪里。除非你开启，否则保持关闭；可随时在设置 > 支持中更改。',
    collectedTitle: '共享的内容',
    collected:
      '你使用的功能、设置和飞行选项，应用的运行情况（启动时间、窗口大小、错误），以及应用和 X\u2011Plane 的版本、操作系统和地区。',
    notCollectedTitle: '绝不共享的内容',
    notCollected: '你的 IP 地址、文件路径、配套应用名称、SimBrief ID 或你输入的任何内容。',
    privacyLink: '隐私政策',
    accept: '共享使用数据',
    decline: '不用了',
  },
};
