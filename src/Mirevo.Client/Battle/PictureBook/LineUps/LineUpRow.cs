namespace Mirevo.Client.Battle;

/// <summary>A line-up in a list.</summary>
public class LineUpRow : Component, IScrollViewFillItem
{
    const int Names = 2;

    public Text txtName, txtAbout, txtUse;
    public Image[] Heroes = [], Signs = [];
    public UIImageSwitch[] Ranks = [];

    /// <summary>The player has marked it.</summary>
    public Node goMarked;

    RecommendBaseItem? _lineUp;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not RecommendBaseItem lineUp)
            return;
        _lineUp = lineUp;
        var (heroes, synergies) = (lineUp.GetChessCardRes, lineUp.GetIdentityDatas);
        txtName.Content = lineUp.name != "" && lineUp.name != lineUp.userName ? lineUp.name
            : string.Join(", ", synergies.OrderByDescending(static synergy => synergy.ActiveCount).Take(Names).Select(static synergy => synergy.LocalizationName));
        txtAbout.Content = lineUp.userName;
        for (var i = 0; i < Heroes.Length; i++)
        {
            Ranks[i].Node.SetActive(i < heroes.Count);
            if (i >= heroes.Count)
                continue;
            Ranks[i].SetImage((int)heroes[i].Quality);
            Heroes[i].SetSpriteDynamic(UIBattleHelper.GetHeroIcon(heroes[i].CardResId));
        }
        for (var i = 0; i < Signs.Length; i++)
        {
            Signs[i].Node.SetActive(i < synergies.Count);
            if (i < synergies.Count)
                Signs[i].SetSpriteDynamic(UIBattleHelper.GetSynergySprite(synergies[i].Id));
        }
        goMarked.SetActive(lineUp.IsStarCollect);
        txtUse.Content = Localization.GetText(lineUp.IsSet ? "Recommend_UIButtom_01" : "Recommend_UIButtom_02");
    }

    public void OnUse()
    {
        if (_lineUp is not null)
            FormationRecommendManager.Instance.ReqRecommendSet(_lineUp.id, !_lineUp.IsSet);
    }

    public void OnMark()
    {
        if (_lineUp is not null)
            FormationRecommendManager.Instance.ReqRecommendCollect(_lineUp.id, !_lineUp.IsStarCollect);
    }
}
