/*
 * Fills a row from the line-up that the scroll view hands over and, on a click, opens it in the
 * book above.
 */
namespace Mirevo.Client.Battle;

/// <summary>A line-up in a list.</summary>
public class LineUpRow : LineUpView
{
    public Text txtAbout;
    public LineUpActions Actions;

    RecommendBaseItem? _lineUp;

    public override void SetFillParam(object? p, int idx)
    {
        _lineUp = p as RecommendBaseItem;
        // Anything but a RecommendBaseItem leaves the earlier content in place, but _lineUp is
        // then null, so a click does nothing.
        if (_lineUp is null)
            return;
        Show(_lineUp.Title, _lineUp.GetChessCardRes, _lineUp.GetIdentityDatas);
        txtAbout.Content = _lineUp.Facts;
        Actions.Show(_lineUp);
    }

    public void OnBtnClick()
    {
        if (_lineUp is not null)
            GetAbove<InterfaceRecommend>()?.ShowPic(_lineUp);
    }
}
