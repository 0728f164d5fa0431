/** Events, tasks and daily rewards. */
export const actPlayDraw = {
  alreadyPlay_id: 'Sekarang sudah main {num} set',
  alreadyPlay_chs: '已玩{num}局',
  alreadyRun_id: 'Hari ini Anda sudah memutar {num} kali',
  alreadyRun_chs: '今天已转{num}次',
  leftTimes_id: 'Masih ada {num} kali',
  leftTimes_chs: '还剩{num}次',
  rule_id: 'Aturan',
  rule_chs: '规则',
  actTime_id: 'Waktu Event : ',
  actTime_chs: '活动时间：',
  introduction_id:
    '1. Setiap main 8 set di meja mana pun, Anda dapat 1 putaran.\n2. Jumlah putaran per hari tidak dibatasi.\n3. Hitungan set mulai lagi dari nol setiap hari pukul 00:00.\n4. Putaran yang belum dipakai hari itu akan hangus.',
  playFirst_id: 'Kesempatan putar sudah habis, silakan main kartu dulu',
  playFirst_chs: '转盘次数用完了，请先打牌',
  alert_id: 'Pergi ke main kartu?',
  alert_chs: '去打牌吗？',
};

/**
 * The figures in the introduction, 6 sets for a chance and at most 50 a day, are plain text and
 * not placeholders, so they have to be edited by hand whenever the rule changes. Three texts cover
 * a missing chance: `IslamNewYearAlert` asks whether to go and play, `IslamNewYearPlease` only
 * tells the player to, and `IslamNewYearUseOut` says that the day's limit is reached. Names begin
 * with either a small or a capital letter, and a lookup has to match that exactly.
 */
export const IslamNewYear = {
  islamNewYearIntroduction_id:
    '1. Setiap main 6 set dalam sehari, Anda dapat 1 kesempatan.\n2. Dalam sehari Anda bisa dapat paling banyak 50 kesempatan.\n3. Hitungan set mulai lagi dari nol setiap hari pukul 00:00.\n4. Kesempatan yang belum dipakai hari itu akan hangus.',
  islamNewYearParyOnce_id: 'Berdoa 1 kali',
  islamNewYearParyOnce_chs: '祈福1次',
  islamNewYearParyTenTimes_id: 'Berdoa 10 kali',
  islamNewYearParyTenTimes_chs: '祈福10次',
  islamNewYearTimes_id: 'kali',
  islamNewYearTimes_chs: '次',
  islamNewYearDays_id: 'Hari',
  islamNewYearDays_chs: '天',
  islamNewYearLeftTimes_id: 'Jumlah berdoa sisa ',
  islamNewYearLeftTimes_chs: '剩余祈福次数 ',
  IslamNewYearActTime_id: 'Waktu kegiatan:',
  IslamNewYearActTime_chs: '活动时间：',
  IslamNewYearAlert_id: ' Kesempatan berdoa Anda tidao cukup, main kartu untuk dapatkan kesempatan lebih banyak? ',
  IslamNewYearAlert_chs: '祈福次数不足，去打牌获得更多次数吗？',
  IslamNewYearPlease_id: 'Kesempatan berdoa tidak cukup, silakan main kartu dulu',
  IslamNewYearPlease_chs: '祈福次数不足，请先打牌',
  IslamNewYearUseOut_id: 'Jumlah kesempatan berdoa hari ini sudah tertinggi, selamat bermain!',
  IslamNewYearUseOut_chs: '今日祈福次数已达上限，祝您游戏愉快！',
  IslamNewYearParying_id: 'Sedang berdoa hadiah, tidak bisa kembali saat ini.',
  IslamNewYearParying_chs: '正在祈福，暂时无法返回',
};

/**
 * The number sits inside the sentence, since Chinese needs a word on both sides of it; joining a
 * prefix and a number would not do.
 */
export const signin = {
  dayStr_id: 'Hari {day}',
  dayStr_chs: '第{day}天',
  signBtnTxt_id: 'Klaim',
  signBtnTxt_chs: '签到',
};

/**
 * `openbox_btn` takes its number through `{1}`, whereas other texts here use named places such as
 * `{day}`, so whatever fills it has to supply a value under `1`. `getAwardEnd` means done for
 * today, come back tomorrow; `actEnd` means that the event itself is over.
 */
export const activityCenter = {
  getReward_id: 'Ambil bonus',
  getReward_chs: '领取奖励',
  goToPlay_id: 'Main segera',
  goToPlay_chs: '马上去玩',
  goToInvite_id: 'Undang',
  goToInvite_chs: '邀请',
  getAwardEnd_id: 'Sudah selesai, besok lagi',
  getAwardEnd_chs: '已完成，明天再来',
  actTime_id: 'Waktu kegiatan : ',
  actTime_chs: '活动时间：',
  rule_id: 'Aturan',
  rule_chs: '规则',
  openbox_btn_id: 'Buka ({1} set)',
  openbox_btn_chs: '打开（{1}局）',
  actEnd_id: 'Event ini sudah berakhir',
  actEnd_chs: '活动已结束',
  changed_id: 'Ada perubahan, silakan lihat yang terbaru',
  changed_chs: '情况有变化，请查看最新内容',
  notActHint_id: 'Silakan tunggu kegiatan online!',
  notActHint_chs: '请等待活动上线！',
};

/**
 * The first entries label a task by its state: `goToFinish` and `goToPay` send the player to play
 * or to buy, `getReward` collects, and `hadGet` marks it as done.
 */
export const task = {
  reward_id: 'Bonus',
  reward_chs: '奖励',
  getReward_id: 'Ambil',
  getReward_chs: '领取',
  goToFinish_id: 'Main',
  goToFinish_chs: '去玩',
  goToPay_id: 'Beli',
  goToPay_chs: '去购买',
  hadGet_id: 'Selesai',
  hadGet_chs: '已完成',
  ludraTask_id: 'Tugas main Ludra',
  ludraTask_chs: 'Ludra任务',
  orvelTask_id: 'Tugas main Orvel',
  orvelTask_chs: 'Orvel任务',
  korrinTask_id: 'Tugas main Korrin',
  korrinTask_chs: 'Korrin任务',
  vindleTask_id: 'Tugas main Vindle Arena',
  vindleTask_chs: 'Vindle任务',
  featuredTask_id: 'Tugas khusus',
  featuredTask_chs: '专属任务',
  commonTask_id: 'Tugas biasa',
  commonTask_chs: '普通任务',
  renewed_id: 'Tugas ini sudah dimulai lagi dari nol',
  renewed_chs: '任务已重新开始',
  noTask_id: 'Belum ada tugas untuk hari ini',
  noTask_chs: '今天还没有任务',
};

/**
 * `{times}` changes its meaning: sets played in `juniorPlayDesc`, rupiah topped up in
 * `juniorFadaDesc`. With 10 and 2 the former reads "Main kartu sampai 10 set dapat memutar 2
 * kali". The numbers 1 to 3 are part of the texts, so leaving out or moving a line breaks the
 * count.
 */
export const roulette = {
  juniorFreeDesc_id: '1. Tiap hari login ada {num} kesempatan untuk memutar roulette',
  juniorFreeDesc_chs: '1. 每天登录可获得{num}次转盘机会',
  juniorPlayDesc_id: '2. Main kartu sampai {times} set dapat memutar {multiple} kali',
  juniorPlayDesc_chs: '2. 玩满{times}局可转{multiple}次',
  juniorFadaDesc_id: '3. Hari ini top up sampai {times} rupiah dapat memutar {multiple} kali',
  juniorFadaDesc_chs: '3. 今日充值满{times}盾可转{multiple}次',
};

/**
 * `toClimb` takes the points still missing, not the points held: with 30 it says that 30 more are
 * needed to move up. The 50 in `descLabel` is fixed in both languages and has to be changed in
 * each.
 */
export const pointPlay = {
  beFirst_id: 'Jadilah yang pertama!',
  beFirst_chs: '来当第一名吧！',
  onTop_id: 'Anda di puncak!',
  onTop_chs: '您高居榜首！',
  toClimb_id: 'Tinggal {points} poin lagi untuk naik',
  toClimb_chs: '再得{points}分可上升',
  noAward_id: 'Belum ada bonus',
  noAward_chs: '暂无奖励',
  rankLabel_id: 'Peringkat',
  rankLabel_chs: '排名',
  awardLabel_id: 'Bonus',
  awardLabel_chs: '奖励',
  nameLabel_id: 'Nama',
  nameLabel_chs: '昵称',
  pointLabel_id: 'Poin',
  pointLabel_chs: '积分',
  descLabel_id: '50 pengguna teratas akan dapatkan bonus khusus ranking',
  descLabel_chs: '前50名用户可获得排名奖励',
};

/**
 * For a player who asks too early; it names no remaining time, so there is nothing to fill in.
 */
export const timeAwardBox = {
  getAwardNotTime_id: 'Belum sampai waktu untuk ambil bonus',
  getAwardNotTime_chs: '还没到领奖时间',
};

/**
 * `needProp` ends in a colon, so that what is needed can follow it directly.
 */
export const lesserBairam = {
  getRewardFailDesc_id: 'Klaim bonus gagal, silakan coba lagi',
  getRewardFailDesc_chs: '领取奖励失败，请重试',
  needProp_id: 'Alat tukar: ',
  needProp_chs: '需要道具：',
};

/**
 * The first entries lead through a throw: take a ball, get ready, aim at a box or a shelf.
 * `noBall` and `empty` both say that the balls are used up, but `empty` goes on to ask whether to
 * play for new ones and so needs an answer. `more` with 5 reads "+1 setelah 5 set".
 */
export const snowFair = {
  takeBall_id: 'Ambil bola salju!',
  takeBall_chs: '拿一个雪球！',
  ready_id: 'Siap...',
  ready_chs: '准备……',
  aimAtBox_id: 'Lempar ke satu kotak!',
  aimAtBox_chs: '扔向一个盒子！',
  aimAtShelf_id: 'Lempar ke satu rak!',
  aimAtShelf_chs: '扔向一层架子！',
  more_id: '+1 setelah {num} set',
  more_chs: '再玩{num}局+1',
  nothing_id: 'Belum ada hadiah',
  nothing_chs: '暂时没有奖品',
  noBall_id: 'Bola salju sudah habis',
  noBall_chs: '雪球用完了',
  empty_id: 'Bola salju sudah habis. Main kartu untuk dapat yang baru?',
  empty_chs: '雪球用完了，去打牌获得新的吗？',
};
