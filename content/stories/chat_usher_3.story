; The arena beside the carousel: small ones only.
@ transparent
left usher_happy
检票员: 木马边上有擂台，只收一星和二星的。
? 大的呢？ -> big
? 在哪儿报名？ -> where
[big]
检票员: 站着看。[l]票照剪。
end
[where]
left usher_calm
检票员: 协会。先去潮音湾洗过碗，才发剑。
