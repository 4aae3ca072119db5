; The mats (task_1005004_2) are still wet. Plays until level 32.
bg bg_4
left sunny_calm
太阳: 杯垫还湿着。[l]牧场满三十二级再来。
