; The mats (task_1005004_2) are still wet. Plays until level 32.
bg bg_4
left sunny_calm
太阳: 坐。[l]杯垫还湿着，先别喝。
left sunny_happy
太阳: 牧场满三十二级就干了。[l]白天我亲自晒。
