interface Question {
  q: string;
  a: string;
}

export interface FaqCategory {
  name: string;
  info: readonly Question[];
}

/** What players ask most; whoever finds no answer writes to customer service. */
export const NewFeedBackInfo: readonly FaqCategory[] = [
  {
    name: 'Masalah biasa',
    info: [
      {
        q: 'Lupa kata sandi brankas, bagaimana?',
        a: 'Jangan khawatir, chip di brankas Anda tetap aman. Tekan "Hubungi CS", lalu tulis ID Anda (ada di profil) dan kapan terakhir kali Anda membuka brankas. Setelah data cocok, CS akan menghapus kata sandi lama dan Anda bisa mengatur yang baru. CS tidak pernah menanyakan kata sandi Anda.',
      },
      {
        q: 'Bagaimana cara mendapat chip bonus?',
        a: 'Ada banyak cara setiap hari:\n• Absen harian: makin rajin, makin besar hadiahnya. Terlewat sehari, mulai lagi dari Hari 1.\n• Roda Keberuntungan: putar gratis sekali sehari, lebih sering kalau Anda main.\n• Peti Bonus di lobi: terisi sendiri selama Anda online.\n• Tugas dan event: cukup main seperti biasa, lalu ambil hadiahnya.',
      },
    ],
  },
  {
    name: 'Pembelian',
    info: [
      {
        q: 'Sudah bayar, tetapi chip belum masuk?',
        a: 'Biasanya chip masuk dalam beberapa menit. Kalau jaringan sedang sibuk, bisa sampai 30 menit. Coba keluar lalu masuk lagi ke permainan. Kalau masih belum ada, tekan "Hubungi CS" dan tuliskan ID Anda (ada di profil), jumlah, dan jam pembayaran. Di aplikasi HP Anda juga bisa mengirim foto buktinya. Pembelian yang sudah dibayar tidak akan hilang.',
      },
      {
        q: 'Bagaimana cara top up?',
        a: 'Tekan "Toko" di lobi atau tombol + di samping chip Anda. Pilih cara bayar, pilih jumlah chip, lalu ikuti petunjuk di layar. Chip langsung masuk setelah pembayaran berhasil. Perhatikan tanda bonus: beberapa cara bayar memberi chip tambahan.',
      },
      {
        q: 'Mengapa top up saya gagal?',
        a: 'Periksa tiga hal ini:\n• Saldo atau pulsa Anda cukup, termasuk pajak.\n• Jaringan Anda stabil sampai pembayaran selesai.\n• Batas transaksi harian Anda belum tercapai.\nAnda juga bisa mencoba cara bayar yang lain. Kalau uang sudah terpotong, hubungi CS dan tuliskan jam pembayarannya.',
      },
    ],
  },
  {
    name: 'Chip/Item',
    info: [
      {
        q: 'Chip saya hilang atau dicuri?',
        a: 'Lihat dulu brankas Anda, mungkin chip itu tersimpan di sana. Kalau tidak ada, segera hubungi CS dengan ID Anda (ada di profil) dan waktu kejadiannya. Supaya aman, simpan chip di brankas dengan kata sandi dan jangan pinjamkan akun Anda kepada siapa pun.',
      },
      {
        q: 'Mengapa chip saya dipotong?',
        a: 'Chip berkurang saat Anda kalah, membayar denda pass, memberi hadiah kepada pemain lain, atau memakai emoji sihir setelah persediaan gratis habis. Semua taruhan dan hasilnya bisa Anda lihat setelah setiap permainan selesai.',
      },
      {
        q: 'Bagaimana cara mengirim chip ke teman?',
        a: 'Buka "Teman", lalu tekan "Berikan": sekali sehari untuk setiap teman. Jumlah besar bisa ditransfer dari brankas (mulai level 6; syarat top up dan biayanya tertulis di sana). Teman Anda menerimanya lewat email. Periksa ID teman baik-baik sebelum mentransfer, karena chip yang sudah terkirim tidak bisa ditarik kembali.',
      },
    ],
  },
  {
    name: 'Akun/Sistem',
    info: [
      {
        q: 'Mengapa akun saya dikunci?',
        a: 'Akun dikunci kalau sistem menemukan kecurangan, kerja sama di meja, jual beli chip, atau kata-kata yang menyakiti pemain lain. Kalau menurut Anda ini keliru, tekan "Hubungi CS" dan ceritakan apa yang terjadi. Setiap laporan kami periksa satu per satu.',
      },
      {
        q: 'Bagaimana cara mengganti nama atau foto?',
        a: 'Tekan foto Anda di lobi untuk membuka profil. Di sana Anda bisa mengganti nama dan jenis kelamin, di aplikasi HP juga foto. Nama tidak boleh memakai emoji. Kalau Anda masuk dengan Facebook, nama dan foto mengikuti akun Facebook Anda.',
      },
      {
        q: 'Apakah pembagian kartunya adil?',
        a: 'Ya. Kartu dikocok acak oleh server untuk setiap permainan, dan semua pemain punya peluang yang sama. Jumlah chip, level, dan top up tidak berpengaruh sama sekali. Kadang kartu jelek datang beberapa kali berturut-turut; itu bagian dari keberuntungan. Istirahat sebentar, lalu coba lagi!',
      },
    ],
  },
];
