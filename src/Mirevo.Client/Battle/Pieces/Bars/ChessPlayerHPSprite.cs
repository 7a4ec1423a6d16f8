namespace Mirevo.Client.Battle;

/// <summary>A sign above a player that shows for a moment.</summary>
public class ChessPlayerHPSprite : Component
{
    public SpriteRenderer SpriteHp;

    /// <summary>Of a friend, and of a foe.</summary>
    public List<Sprite?> HpSprites = [];

    /// <summary>Seconds since it was shown.</summary>
    [NotAuthored] public float currentTime;

    public void Show(bool isEnemy)
    {
        SpriteHp.Sprite = HpSprites.ElementAtOrDefault(isEnemy ? 1 : 0);
        currentTime = 0;
        Node.SetActive(true);
    }
}
