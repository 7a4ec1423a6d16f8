namespace Mirevo.Client.Economy;

/// <summary>The figure of a player. Players with the same model share its cool-downs for moves and voice lines.</summary>
public class CRoleObject : CRoleObjectEquip
{
    public CRoleObject(PlayerInfo player, Node parent)
        : base(player.ChessPlayer?.HighModelPath ?? "", parent, player.ChessPlayer?.GetDecorateModelRes ?? [], bHighQua: true,
            bPlayAudio: false, bInitPlayAni: true)
    {
        PlayerInfo = player;
        SetLayer(SceneLayer);
    }

    public PlayerInfo PlayerInfo { get; set; }

    protected override string VoiceKey => RolePath + "Audio";

    protected override string AnimatorKey => RolePath + "Animato";

    public static CRoleObject Create(PlayerInfo player, Node parent) => new(player, parent);

    public override void OnDragClick() => OnClick();

    /// <summary>Plays immediately.</summary>
    public override void PlayModelAnimator(string animatorName, float crossTime) => MoveNow(animatorName, crossTime);
}
