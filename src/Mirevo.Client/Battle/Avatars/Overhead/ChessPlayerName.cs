namespace Mirevo.Client.Battle;

/// <summary>A player's name above their avatar.</summary>
[ResourceConfig("UI/Templates/Battle/Common/ChessPlayerName", true)]
public class ChessPlayerName : TemplateInstance<ChessPlayerName>, IHud
{
    const float Margin = .4f, Height = .24f, BadgeShift = -.1f;

    public SdfText3D Txt_Name;

    /// <summary>Badges of the two passes.</summary>
    [Optional] public Node? Sp1, Sp2;
    public SpriteRenderer Bg;

    /// <summary>Of names with the second badge and with the first.</summary>
    public Color[] TxtColor = [];

    /// <summary>Takes a plate from the pool. Null if its template is missing.</summary>
    /// <param name="passportType">Number of the badge; 0 for none.</param>
    public static ChessPlayerName? Alloc(string name, uint passportType, Node parentNode)
    {
        var plate = Create(parentNode, usePool: true);
        plate?.Initialize(name, passportType);
        return plate;
    }

    public static void Recycle(ChessPlayerName? name)
    {
        if (name != null)
            SceneObjectPoolMgr.Recycle(name.Node);
    }

    public void Initialize(string name, uint passportType)
    {
        HudManager.Turn(this);
        Sp1?.SetActive(passportType == 1);
        Sp2?.SetActive(passportType == 2);
        Txt_Name.Color = passportType is 1 or 2 && TxtColor.Length == 2 ? TxtColor[2 - (int)passportType] : Color.White;
        Txt_Name.Content = name;
        var width = Txt_Name.LocalBounds.Size.X + Margin;
        Bg.Size = new Vector2(width, Height);
        Bg.Node.LocalPosition = new Vector3(passportType is 1 or 2 ? BadgeShift : 0, 0, 0);
        if (Sp1 is { ActiveSelf: true })
            Sp1.LocalPosition = new Vector3(-.5f * width - .04f, 0, 0);
        if (Sp2 is { ActiveSelf: true })
            Sp2.LocalPosition = new Vector3(-.5f * width + .06f, 0, 0);
    }

    public void RefreshDirection(Node cameraTrans) => Node.LocalRotation = cameraTrans.LocalRotation;

    protected override void HookEnable() => HudManager.Add(this);

    protected override void HookDisable() => HudManager.Remove(this);
}
