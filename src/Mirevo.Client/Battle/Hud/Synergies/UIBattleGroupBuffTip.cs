/*
 * Shows one synergy as an icon with lights for its tiers and a text with either its name or its
 * count. FreshView stores the data before it calls SetBuffNameActive, which writes the text from
 * Data. ClearView empties the badge and hides it.
 */
namespace Mirevo.Client.Battle;

/// <summary>A synergy as a badge.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIBattleGroupBuffTip")]
public class UIBattleGroupBuffTip : Component
{
    public Image Image_BG, Image_Icon;
    public Text Text_GrounpCount;

    /// <summary>One child for each tier that there can be.</summary>
    public RectNode BuffEffectContent;

    /// <summary>Lights for the tiers.</summary>
    public List<Node> ProgressActivePoints = [];

    public enum ShowType { None, NameShow, CountShow }

    public IdentityData Data { get; private set; }

    public void FreshView(IdentityData data, ShowType tp)
    {
        Node.SetActive(true);
        Data = data;
        for (var i = 0; i < BuffEffectContent.ChildCount; i++)
            BuffEffectContent.Child(i).SetActive(i < data.MaxProgressCount);
        // Tier 2 lights the first two, at 0 and 1; tier 0 lights none.
        for (var i = 0; i < ProgressActivePoints.Count; i++)
            ProgressActivePoints[i].SetActive(i < data.EffectNum);
        Image_Icon.SetSpriteDynamic(UIBattleHelper.GetSynergySprite(data.Id));
        // None leaves both the text and the background as they were.
        if (tp != ShowType.None)
            SetBuffNameActive(tp == ShowType.NameShow);
    }

    public void FreshView(IdentityData data, ShowType tp, bool showBg)
    {
        // Goes first, because it may switch the background by itself through SetBuffNameActive;
        // showBg then has the last word.
        FreshView(data, tp);
        Image_BG.Enabled = showBg;
    }

    /// <param name="value">False for how many pieces count.</param>
    public void SetBuffNameActive(bool value)
    {
        Image_BG.Enabled = !value;
        // The first number is capped: 7 pieces where 6 are the most read as 6/6.
        Text_GrounpCount.Content = value ? Data.LocalizationName
            : $"<color=#e5eaf5><size=24>{Math.Min(Data.ActiveCount, Data.MaxCount)}</size></color>"
                + $"/<color=#919191><size=20>{Data.MaxCount}</size></color>";
    }

    /// <summary>The tier that is shown; 0 for none.</summary>
    public int GetBuffProgress() => Data.EffectNum;

    public void ClearView()
    {
        Image_Icon.SetSpriteDynamic("");
        Text_GrounpCount.Content = "";
        Data = default;
        Node.SetActive(false);
    }
}
