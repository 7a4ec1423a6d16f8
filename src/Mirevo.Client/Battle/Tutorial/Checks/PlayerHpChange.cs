namespace Mirevo.Client.Battle;

/// <summary>The player was hit.</summary>
public class PlayerHpChange : PlayerNewsCheck
{
    protected override bool IsMeant(in PlayerDataUpdateEvent news) =>
        news.DataType is PlayerDataUpdateEvent.Type.PlayerHit or PlayerDataUpdateEvent.Type.Hp;
}
