namespace Mirevo.Client.Battle;

/// <summary>The health of a player above their avatar, for a moment after it was struck.</summary>
[ResourceConfig("UI/Templates/Battle/Common/ChessPlayerHud", true)]
public class ChessPlayerHud : TemplateInstance<ChessPlayerHud>, IHud
{
    const float MAX_HP_WIDTH = 59;

    public Node ObjHp;
    public NineSlicedSprite SpriteHp;

    /// <summary>For the own side and for opponents.</summary>
    public Sprite[] HpSprites = [];

    ChessPlayerBridge? _player;

    /// <summary>Takes a bar from the pool. Null if its template is missing.</summary>
    public static ChessPlayerHud? Alloc(ChessPlayerBridge player, bool isEnemy, Node parentNode)
    {
        var hud = Create(parentNode, usePool: true);
        hud?.Initialize(player, isEnemy);
        return hud;
    }

    public static void Recycle(ChessPlayerHud? hud)
    {
        if (hud == null)
            return;
        hud.Uninitialize();
        SceneObjectPoolMgr.Recycle(hud.Node);
    }

    public void Initialize(ChessPlayerBridge player, bool isEnemy)
    {
        _player = player;
        HudManager.Turn(this);
        if (HpSprites.ElementAtOrDefault(isEnemy ? 1 : 0) is { } sprite)
            SpriteHp.Sprite = sprite;
        RefreshValue();
    }

    public void Uninitialize() => _player = null;

    public void RefreshValue()
    {
        if (_player?.playerCPPCore is not { swigCPtr: not 0 } core)
            return;
        SpriteHp.Size.X = core.max_hp > 0 ? Math.Clamp((float)core.current_hp / core.max_hp, 0, 1) * MAX_HP_WIDTH : 0;
        SpriteHp.WantRebuild = true;
    }

    /// <param name="time">Seconds until it disappears.</param>
    public void DelayHide(float time)
    {
        Node.SetActive(true);
        CancelCalls();
        CallLater(DelyHideImpl, time);
    }

    public void DelyHideImpl() => Node.SetActive(false);

    public void RefreshDirection(Node cameraTrans) => Node.LocalRotation = cameraTrans.LocalRotation;

    protected override void HookEnable() => HudManager.Add(this);

    protected override void HookDisable()
    {
        HudManager.Remove(this);
        CancelCalls();
    }
}
