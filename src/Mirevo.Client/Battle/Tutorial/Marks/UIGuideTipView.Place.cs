namespace Mirevo.Client.Battle;

/// <summary>Where the text stands.</summary>
public partial class UIGuideTipView
{
    const float Gap = 34, Rim = 16, ArrowGap = 14, HintGap = 18;

    void Place(RectNode words, GuideTipViewData data)
    {
        if (data.RectWindowTarget is { } place)
        {
            words.Pivot = data.TextContextPivot;
            words.Position = place.Position;
            PointFrom(words, data.FitDir, words.LocalPosition + data.FitDirOffset);
            return;
        }
        var (area, size) = (RectNode.Rect, words.Size);
        var frame = ImageSwitch_Target.RectTrans;
        var middle = frame.LocalPosition.AsVector2();
        var isBelow = middle.Y > -area.Height / 12; // the button of a box in the middle has the box's own words above it
        var y = isBelow ? middle.Y - frame.Size.Y / 2 - Gap - size.Y / 2 : middle.Y + frame.Size.Y / 2 + Gap + size.Y / 2;
        var center = new Vector2(Within(middle.X, area.Width / 2 - size.X / 2 - Rim), Within(y, area.Height / 2 - size.Y / 2 - Rim));
        words.Pivot = new Vector2(.5f);
        words.LocalPosition = new Vector3(center, 0);
        Text_ClickScreen.Node.LocalPosition = new Vector3(center.X, center.Y + (isBelow ? -size.Y / 2 - HintGap : size.Y / 2 + HintGap), 0);
        var edge = isBelow ? size.Y / 2 + ArrowGap : -size.Y / 2 - ArrowGap;
        PointFrom(words, isBelow ? GuideTipViewData.GuideDirTipType.Top : GuideTipViewData.GuideDirTipType.Base,
            new Vector3(center.X + Math.Clamp(middle.X - center.X, -size.X / 2 + Gap, size.X / 2 - Gap), center.Y + edge, 0));

        static float Within(float value, float most) => Math.Clamp(value, -Math.Max(0, most), Math.Max(0, most));
    }

    void PointFrom(RectNode words, GuideTipViewData.GuideDirTipType side, Vector3 place)
    {
        ImageSwitch_DirTip.Node.SetActive(words.ActiveSelf && ImageSwitch_Target.Node.ActiveSelf);
        ImageSwitch_DirTip.SetImage((int)side);
        ImageSwitch_DirTip.Node.LocalPosition = place;
    }
}
