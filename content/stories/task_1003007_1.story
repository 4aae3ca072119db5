; There is enough to eat for all who push. Next: the smith, who comes here.
bg bg_stage_0306
炉熊: 空手推？我喊了铁匠来。[l][r]爆米花我看着。……会少一点。
