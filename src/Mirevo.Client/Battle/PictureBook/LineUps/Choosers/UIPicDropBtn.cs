namespace Mirevo.Client.Battle;

/// <summary>A list in a <see cref="UIPicDropPanel"/>.</summary>
public class UIPicDropBtn : Component
{
    static readonly Color _open = Palette.Of("bark"), _other = Palette.Of("paper");

    /// <summary>The open list, and others.</summary>
    public UIImageSwitch picBack;
    public Text textDrop;

    Action<uint>? _onDropClick;
    uint _attachTab;
    bool _isChoose;

    /// <summary>Title of a page about line-ups.</summary>
    public static string GetDropNameByID(uint tab) => Localization.GetText(tab switch
    {
        AttachTab.UIPicRecommendBasis or AttachTab.UIPicBattleRecommendBasis => "Recommend_UITitle_01",
        AttachTab.UIPicRecommendBasisStrategy or AttachTab.UIPicBattleRecommendBasisStrategy => "picBook_Strategy",
        AttachTab.UIPicRecommendHistory or AttachTab.UIPicBattleRecommendHistory => "Recommend_UITitle_03",
        AttachTab.UIPicRecommendGetCollection or AttachTab.UIPicBattleRecommendGetCollection => "Recommend_UITab_01",
        AttachTab.UIPicRecommendLatest or AttachTab.UIPicBattleRecommendLatest => "Recommend_UITab_02",
        AttachTab.UIPicRecommendWeek or AttachTab.UIPicBattleRecommendWeek => "Recommend_UITab_03",
        AttachTab.UIPicRecommendOfficial or AttachTab.UIPicBattleRecommendOfficial => "Recommend_UITab_04",
        _ => "picBook_Recommended",
    });

    public void InitUI(uint attachTab, bool isChoose, Action<uint> onDropClick)
    {
        (_attachTab, _isChoose, _onDropClick) = (attachTab, isChoose, onDropClick);
        (textDrop.Content, textDrop.Color) = (GetDropNameByID(attachTab), isChoose ? _open : _other);
        picBack.SetImage(isChoose ? 0 : 1);
    }

    public void OnClick()
    {
        if (!_isChoose)
            _onDropClick?.Invoke(_attachTab);
    }
}
