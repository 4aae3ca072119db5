; What the sun does with its evenings.
bg bg_4
left sunny_calm
太阳: 白天谁都不敢看我。[l]晚上点完单，还多看两眼。
? 您今天很亮 -> bright
? 有冰的吗？ -> ice
[bright]
left sunny_happy
太阳: 下班了还夸。[l]这杯算我的。
end
[ice]
left sunny_sad
太阳: 有过。[l]我一端，就成汤了。
