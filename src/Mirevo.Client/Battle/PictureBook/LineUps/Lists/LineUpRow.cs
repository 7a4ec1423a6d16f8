namespace Mirevo.Client.Battle;

/// <summary>A line-up in a list, and what can be done with it. Each list tells something else about its own.</summary>
public abstract class LineUpRow : LineUpView
{
    public LineUpActions Actions;

    RecommendBaseItem? _lineUp;

    public override void SetFillParam(object? p, int idx)
    {
        _lineUp = p as RecommendBaseItem;
        if (_lineUp is null)
            return;
        Show(_lineUp.GetRecommendName, _lineUp.GetChessCardRes, _lineUp.GetIdentityDatas);
        Tell(_lineUp);
        Actions.Show(_lineUp);
    }

    public override void OnBtnClick()
    {
        if (_lineUp is not null)
            GetAbove<InterfaceRecommend>()?.ShowPic(_lineUp);
    }

    protected virtual void Tell(RecommendBaseItem lineUp) { }

    protected static void Show(Text text, string fact)
    {
        text.Content = fact;
        text.Node.SetActive(fact != "");
    }
}
