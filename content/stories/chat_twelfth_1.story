; After the applause. Its towel is still there.
bg bg_spring
left twelfth_calm
第十二块: 我现在白天当石头，晚上当星星。
? 哪个累？ -> tired
? 不回天上吗？ -> home
[tired]
第十二块: 石头。[l]要一直不说话。
end
[home]
left twelfth_happy
第十二块: 天上看不见自己亮不亮。[l]在这儿，老泡会喊刺眼。
