/*
 * Holds the wording of a beginners' tutorial and of several games' help pages as two constant
 * objects without any logic. A key's suffix gives the language of its text: _id for Indonesian,
 * _chs for Simplified Chinese. Some longer texts, such as rewardDescText, exist only with _id, so
 * code that picks a key by language can't count on finding both. Short labels are plain strings,
 * while longer help is an ordered list of HelpPage objects, and the payout table is a list of
 * OddsRow lists. Both types are imported only for checking and leave nothing at run time.
 */
import type { HelpPage, OddsRow } from './textTypes';

/** Rules, written for somebody who never played. */
export const noviceGuide = {
  iCanPlay_id: 'Saya ahli',
  iCanPlay_chs: '我是高手',
  startGuide_id: 'Mulai Tutorial',
  startGuide_chs: '开始教程',
  continue_id: 'Lanjut',
  continue_chs: '继续',
  rewardDescText_id:
    'Baru pertama kali main? Ikuti tutorial singkat ini, lalu ambil <color=#DB5A00>bonus pemula</color> Anda!',
  pointDescText_id:
    'Jumlahkan nilai kartu Anda: A = 1, 2 sampai 10 sesuai angkanya, J, Q dan K = 10. Makin <color=#DB5A00>kecil</color> jumlahnya, makin bagus.',
  specialCardDescText_id:
    'Kalau lima kartu pertama Anda membentuk kartu spesial, Anda <color=#DB5A00>langsung menang</color>!',
  specialCardText1_id: 'Straight Flush',
  specialCardText1_chs: '同花顺',
  specialCardText2_id: 'Quad',
  specialCardText2_chs: '四条',
  specialCardText3_id: 'Full House',
  specialCardText3_chs: '葫芦',
  specialCardText4_id: 'Flush',
  specialCardText4_chs: '同花',
  specialCardText5_id: 'Straight',
  specialCardText5_chs: '顺子',
  specialCardText6_id: 'Set',
  specialCardText6_chs: '三条',
  specialCardCompareText_id: 'Straight Flush > Quad > Full House > Flush > Straight > Set',
  specialCardCompareText_chs: '同花顺 > 四条 > 葫芦 > 同花 > 顺子 > 三条',
  getRewardDescText_id: 'Klik untuk ambil bonus pemula',
  getRewardDescText_chs: '点击领取新手奖励',
  entranceDescText_id: 'Anda juga bisa masuk tutorial pemula lagi dalam pengaturan',
  entranceDescText_chs: '您也可以在设置中再次进入新手教程',
  clickTableListTips_id: 'Selamat datang, silakan memilih ruangan untuk mulai main lah',
  clickTableListTips_chs: '欢迎，请选择房间开始游戏',
  clickTableListEntryTips_id: 'Ruangan ini paling sesuaikan untukmu, ayo klik masuk yuk',
  clickTableListEntryTips_chs: '这个房间最适合您，点击进入吧',
  clickTableListReturnTips_id: 'Klik untuk kembali',
  clickTableListReturnTips_chs: '点击返回',
  clickPlayNowTips_id: 'Klik untuk mulai segalanya, main dengan semuanya',
  clickPlayNowTips_chs: '点击开始，和大家一起玩',
  skip_id: 'Lewati',
  skip_chs: '跳过',
  /** What the teacher says; words in brackets stand out. */
  lesson_id: {
    take: 'Tiap pemain dapat 5 kartu. Anda bandar, jadi Anda mulai. [32 poin] masih tinggi, jangan dibuka dulu. Tekan [Ambil]!',
    throw: 'Anda dapat kartu 4. Sekarang buang satu kartu. Kartu paling besar sudah dipilih: [Q]. Tekan [Buang]!',
    call: 'Pemain sebelum Anda membuang kartu [10], dan Anda juga punya. Tidak perlu ambil kartu: tekan [Ikut] dan terima [Bonus Ikut kartu]!',
    takeAgain: '[16 poin] masih agak tinggi. [Ambil] satu kartu lagi!',
    throwPair: 'Dapat kartu 8! Kartu dengan [angka sama] boleh dibuang sekaligus. Buang kedua kartu 8 Anda!',
    open: 'Tinggal 3 kartu, hanya [8 poin], dan pemain lain masih punya 4 kartu. Saatnya [Buka]!',
  },
};

/**
 * Entries of tableOddCases_id and tableOdd_id belong together by index: case 3, 'Bom', is
 * explained by row list 3, which pays 3 and 1. Adding or moving a case in one list means doing the
 * same in the other. The same multiples stand again in the prose of vindleHelp_id, so a changed
 * payout needs both places. An odd is a string because '1/2' has to fit into the {odd} slot of
 * odd_id. Pages with an obj may leave content empty, as 'Proporsi' does. The checks with satisfies
 * catch a misspelled field yet keep the inferred types.
 */
export const help = {
  gameRulesMainMethodTitle_id: 'Cara main',
  gameRulesMainMethodTitle_chs: '玩法',
  gameRulesMainMethodConten_id:
    'Main dengan 2 sampai 4 orang, masing-masing 7 kartu domino. Bandar menaruh kartu pertama, lalu semua bergiliran. Siapa yang kartunya habis lebih dulu, dialah pemenangnya.',
  gameRulesHandTitle_id: 'Menaruh kartu',
  gameRulesHandTitle_chs: '出牌',
  gameRulesHandConten_id:
    'Tarik kartu dari tangan ke meja. Kartu itu harus cocok dengan salah satu ujung barisan. Kalau di ujung ada 5, taruh kartu yang punya 5. Kalau cocok di kedua ujung, Anda yang memilih.',
  gameRulesPassConten_id:
    'Tidak punya kartu yang cocok? Anda pass, dan membayar satu taruhan meja kepada pemain yang terakhir menaruh kartu.',
  gameRulesPassTitle_id: 'Pass',
  gameRulesPassTitle_chs: '过牌',
  gameOverPassTitle_id: 'Buntu (Dead-end)',
  gameOverPassTitle_chs: '死局',
  gameOverPassConten_id:
    'Kalau tidak ada lagi yang bisa menaruh kartu, set berakhir. Titik semua kartu yang tersisa di tangan dijumlahkan: yang paling sedikit menang.',
  gameOverNormalTitle_id: 'Kartu habis',
  gameOverNormalTitle_chs: '打完',
  gameOverNormalConten_id: 'Begitu seorang pemain menaruh kartu terakhirnya, set berakhir dan dia menang.',
  gameMultiplePassTitle_id: 'Dead-end',
  gameMultiplePassTitle_chs: '死局',
  gameMultiplePassConten_id: 'Buntu, tidak ada yang bisa menaruh kartu. Taruhan x1.',
  gameMultipleDoubleTitle_id: 'Double',
  gameMultipleDoubleTitle_chs: '双倍',
  gameMultipleDoubleConten_id: 'Kartu terakhir cocok di satu ujung saja. Taruhan x2.',
  gameMultipleTripleTitle_id: 'Triple',
  gameMultipleTripleTitle_chs: '三倍',
  gameMultipleTripleConten_id: 'Kartu terakhir adalah balak dan cocok di satu ujung saja. Taruhan x3.',
  gameMultipleQuartetTitle_id: 'Quartet',
  gameMultipleQuartetTitle_chs: '四倍',
  gameMultipleQuartetConten_id: 'Kartu terakhir cocok di kedua ujung. Taruhan x4.',
  gameMultipleQuintetTitle_id: 'Quintet',
  gameMultipleQuintetTitle_chs: '五倍',
  gameMultipleQuintetConten_id: 'Kartu terakhir adalah balak dan cocok di kedua ujung. Taruhan x5.',
  doubelFieldRulerCompute_id: 'Perhitungan',
  doubelFieldRulerCompute_chs: '计算',
  doubelFieldRulerComputeWin_id: 'Pemenang mendapat semua chip yang dibayar pemain lain.',
  doubelFieldRulerComputeLose_id:
    'Yang kalah membayar: taruhan meja x sisa kartu x kelipatan pass x kelipatan kartu terakhir.',
  doubelFieldRulerBlind_id: 'Taruhan meja',
  doubelFieldRulerBlind_chs: '底注',
  doubelFieldRulerBlindField_id: 'Angka "Bet" di meja. Setiap meja punya taruhannya sendiri.',
  doubelFieldRulerPass_id: 'Kelipatan pass',
  doubelFieldRulerPass_chs: '过牌倍数',
  doubelFieldRulerPassDesc1_id: 'Mulai dari 1, dan naik 1 setiap kali Anda pass.',
  doubelFieldRulerPassDesc2_id: 'Contoh: Anda tidak pernah pass, kelipatannya tetap x1.',
  doubelFieldRulerPassDesc3_id: 'Contoh: Anda pass 2 kali, kelipatannya menjadi x3.',
  chipsRule_id: 'Perhitungan',
  chipsRule_chs: '计算',
  playRule_id: 'Aturan',
  playRule_chs: '规则',
  tableOddCases_id: ['Ikut', 'Buka, menang', 'Buka, kalah', 'Bom', 'Habis sendiri', 'Kartu spesial'],
  tableOdd_id: [
    [{ text: 'Ikut dengan 1 kartu', odd: '1/2' }],
    [
      { text: 'Putaran pertama', odd: '2' },
      { text: 'Putaran berikutnya', odd: '1' },
    ],
    [
      { text: 'Putaran 1, lebih kecil', odd: '3' },
      { text: 'Putaran 1, lebih besar', odd: '2' },
      { text: 'Berikutnya, lebih kecil', odd: '2' },
      { text: 'Berikutnya, lebih besar', odd: '1' },
    ],
    [
      { text: 'Yang kartunya jadi bom', odd: '3' },
      { text: 'Pemain lain', odd: '1' },
    ],
    [{ text: 'Setiap pemain', odd: '3' }],
    [
      { text: 'Straight flush', odd: '7' },
      { text: 'Quad', odd: '6' },
      { text: 'Full House', odd: '5' },
      { text: 'Flush', odd: '4' },
      { text: 'Straight', odd: '3' },
      { text: 'Set', odd: '2' },
    ],
  ] satisfies OddsRow[][],
  odd_id: '{odd}*Taruhan',
  odd_chs: '{odd}*底注',
  tableRule_id: [
    { title: 'Kartu spesial', content: 'Lima kartu pertama yang membentuk kartu spesial langsung menang.' },
    {
      title: 'Buka',
      content:
        'Di awal giliran Anda boleh membuka kartu. Semua kartu dihitung: poin paling kecil menang. Kalau ada yang poinnya lebih kecil, Anda yang membayar.',
    },
    {
      title: 'Ikut',
      content:
        'Pemain sebelum Anda membuang kartu yang angkanya juga ada di tangan Anda? Buang kartu itu tanpa mengambil kartu baru, dan dia membayar Anda.',
    },
    {
      title: 'Bom',
      content:
        'Kalau kartu yang dibuang membuat pemain berikutnya bisa menghabiskan semua kartunya, itu bom! Yang membuang membayar paling banyak.',
    },
    {
      title: 'Habis sendiri',
      content:
        'Ambil satu kartu, lalu semua kartu Anda bisa dibuang sekaligus? Anda menang, dan semua pemain membayar.',
    },
  ] satisfies HelpPage[],
  vindleHelp_id: [
    {
      title: 'Perhitungan',
      content:
        'Menang karena buka di putaran pertama: semua pemain membayar 2x taruhan. Di putaran berikutnya: 1x taruhan.\n\nKalah karena buka di putaran pertama: Anda membayar 3x taruhan kepada pemain yang poinnya lebih kecil dan 2x kepada yang lain. Di putaran berikutnya: 2x dan 1x.\n\nIkut dengan satu kartu: pemain yang diikuti membayar 1/2 taruhan.\n\nBom: pemain yang membuang kartu membayar 3x taruhan, yang lain 1x.\n\nHabis sendiri: semua pemain membayar 3x taruhan.\n\nDi meja Ganda, bayaran di akhir set dikali angka "Kelipatan" di meja. Angka itu naik setiap kali ada kartu yang diikuti.',
    },
    {
      title: 'Aksi',
      content:
        'Setiap pemain mendapat 5 kartu. Kumpulkan poin sekecil mungkin, atau habiskan kartu Anda. Saat giliran Anda, pilih satu:\n\nBuka: tunjukkan kartu dan akhiri set. Poin paling kecil menang.\n\nAmbil: ambil satu kartu, lalu buang satu kartu atau beberapa kartu dengan angka yang sama.\n\nIkut: kalau pemain sebelum Anda membuang kartu yang angkanya juga Anda punya, buang kartu itu tanpa mengambil kartu baru.',
    },
    {
      title: 'Nilai kartu',
      picture: 'vindle-points',
      content:
        'A bernilai 1.\n2 sampai 10 bernilai sesuai angkanya.\nJ, Q dan K bernilai 10.\n\nPoin Anda adalah jumlah semua kartu di tangan. Makin kecil makin bagus.\n\nContoh: A, 3, 5, 9 = 18 poin.',
    },
    {
      title: 'Perhitungan Spesial',
      content:
        'Kalau lima kartu pertama Anda membentuk salah satu kartu ini, Anda langsung menang:\n\nStraight Flush, lima kartu berurutan dengan lambang sama: 7x taruhan\nQuad, empat kartu dengan angka sama: 6x taruhan\nFull House, tiga dan dua kartu dengan angka sama: 5x taruhan\nFlush, lima kartu dengan lambang sama: 4x taruhan\nStraight, lima kartu berurutan: 3x taruhan\nSet, tiga kartu dengan angka sama: 2x taruhan',
    },
  ] satisfies HelpPage[],
  korrinHundredHelp_id: [
    {
      title: 'Cara Main',
      picture: 'korrin-pairs',
      content:
        'Bandar dan empat daerah taruhan masing-masing mendapat 4 kartu domino. Tebak daerah mana yang kartunya lebih besar daripada kartu bandar, lalu taruh chip di sana sebelum waktunya habis. Anda boleh bertaruh di beberapa daerah.\n\nKeempat kartu dibagi menjadi dua pasangan. Titik setiap pasangan dijumlahkan dan hanya angka terakhirnya yang dihitung: 6 + 8 = 14 bernilai 4. Nilai 9 paling besar.\n\nDaerah menang: Anda mendapat chip sebesar taruhan Anda, dikurangi 3% untuk Jackpot. Daerah kalah: taruhan Anda menjadi milik bandar. Kalau sama besar, taruhan Anda kembali.\n\nUrutan kartu dari yang terbesar: Six Devil, Twin Cards, Small Cards, Big Cards, Double, Kartu Biasa.',
    },
    {
      title: 'Pot',
      obj: 'KorrinPotHelp',
      content:
        '3% dari setiap kemenangan masuk ke Jackpot.\n\nKalau daerah taruhan Anda mendapat salah satu kartu spesial terbesar, Jackpot terbuka dan Anda ikut mendapat bagiannya. Makin besar taruhan Anda di daerah itu, makin besar bagian Anda: paling banyak 10 kali taruhan Anda untuk Six Devil, 4 kali untuk Twin Cards, dan 2 kali untuk Small Cards.\n\nTekan Jackpot untuk melihat kartu mana yang membukanya dan siapa pemenang terakhir.',
    },
  ] satisfies HelpPage[],
  diceHundredHelp_id: [
    {
      title: 'Cara main',
      picture: 'dice',
      content:
        'Tiga dadu dikocok di dalam mangkuk. Tebak hasilnya dan taruh chip di meja sebelum waktunya habis. Setelah itu mangkuk dibuka, dan semua tebakan yang benar dibayar.\n\nAnda boleh bertaruh di beberapa tempat sekaligus. Tombol Ulangi menaruh taruhan yang sama seperti ronde sebelumnya.',
    },
    {
      title: 'Bet',
      picture: 'dice-fields',
      content:
        'Kecil: jumlah mata dadu 4 sampai 10.\nBesar: jumlah mata dadu 11 sampai 17.\nKecil dan Besar kalah kalau ketiga dadu sama.\n\nJumlah: tebak jumlah mata ketiga dadu dengan tepat, 4 sampai 17.\n\nAngka: tebak satu angka yang muncul di salah satu dadu.\n\nTriple: ketiga dadu menunjukkan angka yang sama. Anda bisa menebak angkanya, atau triple apa saja.',
    },
    { title: 'Proporsi', obj: 'DiceOddsHelp', content: '' },
    {
      title: 'Perhitungan',
      picture: 'dice-won',
      content:
        'Tebakan yang benar: taruhan Anda kembali, ditambah taruhan dikali proporsinya.\nTebakan yang salah: taruhan Anda menjadi milik bandar.\n\nContoh: Anda menaruh 1,000 chip di jumlah 8, dan dadunya 1, 3 dan 4. Anda menang 8,000 chip. 3% masuk ke Jackpot, jadi Anda mendapat 7,760 chip, dan 1,000 chip taruhan Anda kembali.\n\nJackpot terbuka pada Triple 1, Triple 6, dan jumlah 4 atau 17, untuk pemain yang bertaruh tepat di sana. Bagian Anda paling banyak 20 kali taruhan Anda.',
    },
  ] satisfies HelpPage[],
  orvelHelp_id: [
    { title: 'Halaman', obj: 'OrvelGameHelp', content: '' },
    {
      title: 'Cara main',
      content:
        'Setiap pemain mendapat 2 kartu tertutup. Di tengah meja dibuka 5 kartu untuk semua: tiga, lalu satu, lalu satu lagi. Susun 5 kartu terbaik dari ketujuh kartu itu.\n\nSebelum dan sesudah setiap pembukaan, pemain bergiliran bertaruh. Siapa yang kartunya terbaik di akhir, atau yang terakhir bertahan, mendapat pot.\n\nDua pemain di sebelah kiri bandar (tanda B) memasang taruhan awal: small blind dan big blind.\n\nUrutan kartu dari yang terbesar: Royal Flush, Straight Flush, Quad, Full House, Flush, Straight, Set, Two Pair, Pair, High Card.',
    },
    {
      title: 'Fungsi tombol',
      content:
        'Cek: lanjut tanpa menambah taruhan, kalau belum ada yang naik.\n\nIkut: menyamakan taruhan pemain lain.\n\nNaik: menambah taruhan. Geser untuk memilih jumlahnya.\n\nBalik: menyerah di set ini. Chip yang sudah ditaruh tetap di pot.\n\nAll in: mempertaruhkan semua chip Anda di meja.',
    },
  ] satisfies HelpPage[],
};
