namespace Mirevo.Client.Battle;

/// <summary>What can be done with a line-up: play by it, mark it, show it to others.</summary>
public class LineUpActions : Component
{
    /// <summary>On the button that chooses the line-up.</summary>
    public Text textTJ;

    /// <summary>In use, or not.</summary>
    public UIImageSwitch picRecommend;

    /// <summary>Marks it. Not where the player's own matches are listed.</summary>
    [Optional] public Node? btnStar, picStar;

    RecommendBaseItem? _lineUp;

    static FormationRecommendManager Advice => FormationRecommendManager.Instance;

    public void Show(RecommendBaseItem lineUp)
    {
        _lineUp = lineUp;
        ShowState();
    }

    public void OnRecommendClick()
    {
        if (_lineUp is { } lineUp)
            Advice.ReqRecommendSet(lineUp.id, !lineUp.IsSet);
    }

    public void OnStarClick()
    {
        if (_lineUp is { } lineUp)
            Advice.ReqRecommendCollect(lineUp.id, !lineUp.IsStarCollect);
    }

    public void OnShareClick() => GetAbove<InterfaceRecommendShare>()?.ShareClick(_lineUp);

    protected override void HookEnable() => Follow(ShowState, Advice.UpdateRecommendSet, Advice.UpdateRecommendCollect);

    void ShowState()
    {
        if (_lineUp is null)
            return;
        picStar?.SetActive(_lineUp.IsStarCollect);
        picRecommend.SetImage(_lineUp.IsSet ? 0 : 1);
        textTJ.Content = _lineUp.GetRecommendStr;
    }
}
