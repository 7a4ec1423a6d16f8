namespace Mirevo.Client.Economy;

/// <summary>The cell of an award: its picture with name and kind, and a mark for what came on top.</summary>
public class UIAwardItem : UILink
{
    /// <summary>How close names come to paper. The cell shows the quality already.</summary>
    const float Softness = .7f;

    static readonly ByteColor[] _nameColors =
        [new(210, 209, 209), new(70, 221, 2), new(32, 183, 239), new(231, 68, 255), new(255, 133, 25)];

    /// <summary>A light behind the cell for each quality, from 1.</summary>
    public Node?[] PSQuas = [];

    public Node pointAward;
    public Text textName;

    [Optional] public Node? goHad, goEffect, extraAward;
    [Optional] public Text? textType;

    UIGoodsItem? _cell;

    public static Color _QualityColor(int quality) => _nameColors[Math.Clamp(quality - 1, 0, _nameColors.Length - 1)];

    /// <param name="isShowExt">For awards of the award window, which carry their record.</param>
    public void InitUI(GoodsData data, bool showGoodsName, Action<UIGoodsItem>? callback, bool bDefCB, bool showName, bool isShowExt,
        eTipsPos eTipsPos, bool isShowEffect, float itemLocalScale)
    {
        if (isShowExt && data.ExtObj == null || (_cell ??= SceneObjectPoolMgr.Alloc<UIGoodsItem>()) is not { } cell)
            return;
        cell.Node.ResetTransfrom(pointAward);
        cell.Node.LocalScale = new Vector3(itemLocalScale);
        cell.InitUI(data, callback, bDefCB, tipsPosType: eTipsPos);
        cell.SetShowName(showGoodsName);
        cell.SetShowTypeMark(textType == null);
        goEffect?.SetActive(isShowEffect);
        textName.Node.SetActive(showName);
        (textName.Content, textName.Color) = (data.Name, Color.Lerp(_QualityColor((int)data.Quality), Palette.Of("paper"), Softness));
        textType?.Node.SetActive(showName);
        if (textType != null)
            textType.Content = data.TypeStr == data.Name ? "" : data.TypeStr; // candy
        goHad?.SetActive(isShowExt && data.ExtObj is not AwardConsumeHandler.AppendAward);
        for (var i = 0; i < PSQuas.Length; i++)
            PSQuas[i]?.SetActive((int)data.Quality == i + 1);
        extraAward?.SetActive(data.IsExtraAward);
    }

    public void HideQusPS()
    {
        foreach (var light in PSQuas)
            light?.SetActive(false);
    }
}
