export const analytics = {
  consent: {
    title: 'Corvaneの改善にご協力ください',
    description:
      '匿名の使用状況データを共有すると、どの機能が使われ、どこに力を入れるべきかがわかります。オンにしない限りオフのままで、設定 > サポートでいつでも変更できます。',
    collectedTitle: '共有する内容',
    collected:
      '使用した機能、設定、フライトのオプション、アプリの動作状況（起動時間、ウィンドウサイズ、エラー）、アプリとX\u2011Planeのバージョン、OS、地域。',
    notCollectedTitle: '決して共有しない内容',
    notCollected: 'IPアドレス、ファイルの場所、連携アプリの名前、SimBrief ID、入力した内容。',
    privacyLink: 'プライバシーポリシー',
    accept: '使用状況データを共有',
    decline: '共有しない',
  },
};
