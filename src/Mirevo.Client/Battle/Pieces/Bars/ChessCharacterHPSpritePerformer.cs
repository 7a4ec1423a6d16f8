namespace Mirevo.Client.Battle;

/// <summary>Health, mana, cool-down and stars above a fighter.</summary>
public class ChessCharacterHPSpritePerformer : Component
{
    public SplitSprite2 hpSprite;

    /// <summary>Trails behind a blow. The length of this and the next two is their size in x.</summary>
    public Node decHPSprite;
    public Node mpSprite;
    public Node cdSprite;
    public Node bgTransform;

    /// <summary>One for each number of stars.</summary>
    public List<Node> nodeLv = [];

    /// <summary>Of friends and foes, and of friends for those who see no green.</summary>
    public Sprite?[] hpImages = [];

    /// <summary>Height of the ground, and place of the cool-down: with mana, and without.</summary>
    public Vector2 heightScale = Vector2.One, cdYOffset;

    /// <summary>Of the trailing bar, mana and cool-down.</summary>
    [NotAuthored] public readonly Entity[] spEntityComArray = new Entity[3];

    [NotAuthored] public Entity attachEntity;

    /// <summary>Holds it above the figure.</summary>
    [NotAuthored] public AttachBonePositionComponent follower;

    /// <summary>Height above a figure of size 1.</summary>
    [NotAuthored] public float headRoom;
    [NotAuthored] public bool isCDShow;

    /// <summary>What is shown already.</summary>
    [NotAuthored] public byte hpVersion, hpMaxVersion, mpVersion, cdVersion;

    public void SetCurrentHP(int hp) => hpSprite.SetFilledWidth(hp);

    public void SetMaxHP(int maxHp)
    {
        if (maxHp > 0)
            hpSprite.SetMaxWidth(maxHp, -1);
    }

    public void SetScale(Node node, float x) => node.LocalScale = node.LocalScale with { X = x };

    /// <param name="index">Stars, less one.</param>
    public void ShowStar(int index)
    {
        for (var i = 0; i < nodeLv.Count; i++)
            nodeLv[i].SetActive(i == index);
    }

    protected override void HookEnable()
    {
        isCDShow = false;
        hpVersion = hpMaxVersion = mpVersion = cdVersion = 0;
    }
}
