namespace Mirevo.Client.Battle;

/// <summary>An item on the ground: its picture floats above a disc that turns.</summary>
public class GroundItem : Component, IHud
{
    const float TurnSpeed = 40, FloatHeight = .06f, FloatSpeed = 2.2f;

    /// <summary>In every second column names lie as much nearer to the player: neighbours' would run into each other.</summary>
    const float NameStep = .3f;

    /// <summary>So far the name stands on its way to the camera: before the piece of its cell, at the same place of the screen.</summary>
    const float NameNearer = .1f;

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

    protected override void HookEnable() => HudManager.Add(this);

    protected override void HookDisable() => HudManager.Remove(this);

    protected override void HookUpdate()
    {
        Disc.LocalAngles = new Vector3(0, Time.Now * TurnSpeed % 360, 0);
        var isOdd = (int)MathF.Floor(Node.Position.X) % 2 != 0;
        var place = Upright.Position - new Vector3(0, 0, isOdd ? NameStep : 0);
        Label.Position = _camera == null ? place : Vector3.Lerp(place, _camera.Position, NameNearer);
        Label.LocalScale = new Vector3(_camera == null ? 1 : 1 - NameNearer);
        Picture.Node.LocalPosition = Picture.Node.LocalPosition with { Y = _height + MathF.Sin(Time.Now * FloatSpeed) * FloatHeight };
    }
}
