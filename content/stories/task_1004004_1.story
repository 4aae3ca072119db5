; The chestnuts slept through it. Only the baker is awake at that hour, three towns away.
bg bg_stage_0403
栗子: 九天前半夜三点，咚的一声。[l][r]我们翻了个身。【麦穗镇】的面包师醒着。
