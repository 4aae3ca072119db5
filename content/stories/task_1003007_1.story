; There is enough to eat for all who push. Next, iron from another place for a smith in another town.
bg bg_stage_0306
炉熊: 空手推？【碰碰车场】满地是铁。[l][r]捡四块给【麦穗镇】的铁匠。[l][r]爆米花我看着。……会少一点。
