namespace Mirevo.Client.Battle;

/// <summary>What each place would win if the match ended now, the first one on top.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIRankGoldTip")]
public class UIRankGoldTip : Component
{
    public Text?[] RankList = [], GoldList = [];

    /// <summary>What is played for.</summary>
    public Image?[] GoldImg = [];

    static int Places => BattleLogicHelper.PlayerList.Count;

    public void Initialize()
    {
        for (var i = 0; i < GoldImg.Length; i++)
        {
            GoldImg[i]?.Node.SetActive(i < Places);
            RankList.ElementAtOrDefault(i)?.Node.SetActive(i < Places);
            GoldImg[i]?.SetSpriteDynamic(FobblesHelper.MoneyData?.Icon);
        }
        FreshUI();
    }

    public void FreshUI()
    {
        using var earnings = FobblesHelper.GetPredictEarnings();
        for (var i = 0; i < GoldList.Length; i++)
        {
            if (GoldList[i] is not { } line)
                continue;
            line.Node.SetActive(i < earnings.Count);
            if (i < earnings.Count)
                line.Content = Utility.ToCachedString(Math.Max(0, earnings[i].earning));
        }
    }
}
