namespace Mirevo.Client.Battle;

/// <summary>A piece that can be bought, or hangs on the pointer. Says what buying it would do.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIBattleHeroCardElement")]
public partial class UIBattleHeroCardElement : Component
{
    [Optional] public Animator? Anim;

    /// <summary>Shown with a piece.</summary>
    [Optional] public Node? FixedAreaPoint, NamePoint, GoldPoint;

    /// <summary>The ground in the colour of its rank.</summary>
    [Optional] public UIImageSwitch? ImageSwitch_Rank;

    /// <summary>The picture of the piece.</summary>
    [Optional] public Image? Image_Figure;
    [Optional] public Animator? ModelAnim;

    [Optional] public RectNode? TotemShopPoint;
    [Optional] public Text? Text_Name, Text_Gold;

    /// <summary>Glows if buying it completes a piece with more stars.</summary>
    [Optional] public Node? CanStarFxPoint;

    /// <summary>The player has the same piece already.</summary>
    [Optional] public Node? Fx_ExitCard;
    [Optional] public Button? Button_StarUp;
    [Optional] public Image? Img_Recommend;

    /// <summary>Glides back into place while the card is dragged.</summary>
    [Optional] public Node? CardPoint;

    /// <summary>Its slot in a row.</summary>
    [NotAuthored] public int Index;

    /// <summary>The part that stays in place in a row.</summary>
    [NotAuthored] public Node? BindPoint;

    /// <summary>Place in the shop.</summary>
    [NotAuthored] public int Pos = -1;

    [NotAuthored] public UIChessmanTotemElement? ChessmanTotemElement;

    string _curModelAnimName = "";

    /// <summary>Empty without a piece.</summary>
    public UIChessData Data { get; set; }

    public RectNode SelfRect => RectNode;

    public void FreshView(UIChessData data)
    {
        if (data.IsNull)
        {
            ClearView();
            return;
        }
        var isSameCard = Data.IsNotNull && Data.Res!.SheetData.id == data.Res!.SheetData.id;
        Data = data;
        if (!isSameCard)
            ShowCard(data.Res!);
        ChessmanTotemElement?.OnlyRefreshWhenOpen();
    }

    public void ClearView()
    {
        Data = default;
        ChessmanTotemElement?.ClearView();
        PlayLoopAnim(_curModelAnimName, false);
        IsCanStarUp = IsExitSameCard = IsShowStarUpButton = IsDrag = false;
        SetRecommend(false);
        SetModelTipInfoActive(false);
        SetTriggerActive(false);
        Image_Figure?.Node.SetActive(false);
    }

    public void SetRecommend(bool isWanted) => Img_Recommend?.Node.SetActive(isWanted);

    /// <summary>Name, price and synergies.</summary>
    public void SetModelTipInfoActive(bool active) => SetFixedAreaActive(active && Data.IsNotNull);

    public void SetFixedAreaActive(bool active)
    {
        FixedAreaPoint?.SetActive(active);
        ImageSwitch_Rank?.Node.SetActive(active);
    }

    /// <summary>Whether pointers find it.</summary>
    public void SetTriggerActive(bool active)
    {
        if (Get<Graphic>() is { } ground)
            ground.HitTarget = active;
    }

    /// <summary>Shows or hides the picture.</summary>
    public void SetModelActive(bool active) => Image_Figure?.Node.SetActive(active && Data.IsNotNull);

    public void PlayLoopAnim(string animName, bool active)
    {
        if (string.IsNullOrEmpty(animName))
            return;
        if (_curModelAnimName != "")
            ModelAnim.DoSetBool(_curModelAnimName, false);
        _curModelAnimName = active ? animName : "";
        ModelAnim.DoSetBool(animName, active);
    }

    /// <summary>The card is dealt.</summary>
    public void PlayUIAppearEffect() => Anim.DoPlay("show");

    public void PlayModelAppearEffect() => ModelAnim.DoPlay("born");

    /// <summary>Half of it.</summary>
    public float GetWidth() => SelfRect.Size.X / 2 * Node.LocalScale.X;

    /// <inheritdoc cref="GetWidth"/>
    public float GetHight() => SelfRect.Size.Y / 2 * Node.LocalScale.Y;

    protected override void HookStart()
    {
        if (Button_StarUp == null)
            return;
        Button_StarUp.OnClick.RemoveAll();
        Button_StarUp.OnClick.Add(OnClickShopStarUpButton);
    }

    protected override void HookLateUpdate() => FreshGoldTip();

    void ShowCard(ChessCardRes card)
    {
        NamePoint?.SetActive(true);
        GoldPoint?.SetActive(true);
        ImageSwitch_Rank?.SetImage((int)card.Quality);
        SetModelTipInfoActive(true);
        SetTriggerActive(true);
        if (Image_Figure != null)
        {
            Image_Figure.Node.SetActive(true);
            Image_Figure.SetSpriteDynamic(UIBattleHelper.GetHeroIcon(card.CardResId));
        }
        if (Text_Name != null)
            Text_Name.Content = card.LocalizedName;
        if (Text_Gold != null)
            Text_Gold.Content = Utility.ToCachedString((int)card.BuyPrice);
        if (TotemShopPoint == null)
            return;
        if (ChessmanTotemElement == null && (ChessmanTotemElement = UIBattleHelper.GetChessmanTotemElement()) != null)
            ChessmanTotemElement.Node.ResetTransfrom(TotemShopPoint);
        ChessmanTotemElement?.FreshView(Data, false);
    }
}
