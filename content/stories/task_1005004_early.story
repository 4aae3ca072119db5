; The mats (task_1005004_2) are still wet. Plays until level 32.
bg bg_4
left note_calm
字条: 杯垫还湿着。[l]牧场满三十二级再来。
