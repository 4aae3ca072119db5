; Plays until there are six pieces of 留白晶.
@ transparent
left 2011010
墨点: 就差一块了。最难的。[l]要六颗【留白晶】。
? 那块画什么？ -> what
? 难在哪儿？ -> hard
[what]
墨点: 不画。
end
[hard]
墨点: 不画，[l]还要让人看见。
