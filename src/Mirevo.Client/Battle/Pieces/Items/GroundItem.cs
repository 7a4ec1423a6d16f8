namespace Mirevo.Client.Battle;

/// <summary>An item on the ground: its picture floats above a disc that turns.</summary>
public class GroundItem : Component, IHud
{
    const float TurnSpeed = 40, FloatHeight = .06f, FloatSpeed = 2.2f;

    /// <summary>In cells, from the item: what stands here would be under the name.</summary>
    const float NameReach = 1.2f, NameBehind = .4f, NameBefore = -1.4f, OwnRow = -.5f;

    /// <summary>So far the name stands on its way to the camera: before the edge of the table, at the same place of the screen.</summary>
    const float NameNearer = .1f;

    static readonly List<GroundItem> _lying = [];

    /// <summary>Faces the player.</summary>
    public Node Upright;
    public SpriteRenderer Picture;
    public Node Disc;
    public Node Label;

    Node? _camera;
    float _height;

    /// <param name="configIndex">Row of the item.</param>
    public void Show(int configIndex)
    {
        if (EquipmentConfigManager.instance is { } items && configIndex >= 0 && configIndex < items.Count)
            Picture.SetSpriteDynamic(UIBattleHelper.GetEquipIcon(items.GetDataByIndex(configIndex).id));
    }

    public void RefreshDirection(Node cameraTrans)
    {
        _camera = cameraTrans;
        Upright.Rotation = cameraTrans.Rotation;
    }

    protected override void HookWake() => _height = Picture.Node.LocalPosition.Y;

    protected override void HookEnable()
    {
        HudManager.Add(this);
        _lying.Add(this);
    }

    protected override void HookDisable()
    {
        HudManager.Remove(this);
        _lying.Remove(this);
    }

    protected override void HookUpdate()
    {
        Disc.LocalAngles = new Vector3(0, (float)(Time.Now * TurnSpeed % 360), 0);
        Label.SetActive(HasRoom());
        if (_camera != null)
            Label.Position = Vector3.Lerp(Upright.Position, _camera.Position, NameNearer);
        Label.LocalScale = new Vector3(_camera == null ? 1 : 1 - NameNearer);
        Picture.Node.LocalPosition = Picture.Node.LocalPosition with { Y = _height + (float)Math.Sin(Time.Now * FloatSpeed) * FloatHeight };
    }

    /// <summary>A name would lie over the pieces and items before it, and run into the name beside it.</summary>
    bool HasRoom()
    {
        foreach (var figure in CharacterPerformer.Standing)
            if (IsUnderName(figure.Node, out _))
                return false;
        var isLater = true;
        foreach (var item in _lying)
            if (item == this)
                isLater = false;
            else if (IsUnderName(item.Node, out var row) && (row < OwnRow || isLater && item.Label.ActiveSelf))
                return false;
        return true;
    }

    bool IsUnderName(Node thing, out float row)
    {
        var way = thing.Position - Node.Position;
        row = way.Z;
        return MathF.Abs(way.X) < NameReach && row is > NameBefore and < NameBehind;
    }
}
