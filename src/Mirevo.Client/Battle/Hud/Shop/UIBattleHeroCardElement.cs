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

    /// <summary>The stars of a piece that isn't for sale.</summary>
    [Optional] public UIImageSwitch? Image_ModelBase;

    [Optional] public RectNode? TotemShopPoint;
    [Optional] public Text? Text_Name, Text_Gold;

    /// <summary>Glows if buying it completes a piece with more stars.</summary>
    [Optional] public Node? CanStarFxPoint;

    /// <summary>The player has the same piece already.</summary>
    [Optional] public Node? Fx_ExitCard;
    [Optional] public UISameCardTipElement? SameCardTip;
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
        if (!isSameCard)
            ClearModel();
        Data = data;
        if (!isSameCard)
            ShowCard(data.Res!);
        ChessmanTotemElement?.OnlyRefreshWhenOpen();
    }

    public void ClearView()
    {
        ClearModel();
        Data = default;
        ChessmanTotemElement?.ClearView();
        IsCanStarUp = IsExitSameCard = IsShowStarUpButton = IsDrag = false;
        SetRecommend(false);
        SetModelTipInfoActive(false);
        SetTriggerActive(false);
    }

    public void SetRecommend(bool isWanted) => Img_Recommend?.Node.SetActive(isWanted);

    /// <summary>Name, price and synergies.</summary>
    public void SetModelTipInfoActive(bool active)
    {
        SetGoodsModelFx(active && Data.Res is { } card ? (int)card.Quality : -1);
        SetFixedAreaActive(active && Data.IsNotNull);
    }

    public void SetFixedAreaActive(bool active)
    {
        FixedAreaPoint?.SetActive(active);
        Image_ModelBase?.Node.SetActive(!active && Data.IsNotNull);
    }

    /// <param name="quality">Below 0 for no ground.</param>
    public void SetGoodsModelFx(int quality)
    {
        ImageSwitch_Rank?.Node.SetActive(quality >= 0);
        if (quality >= 0)
            ImageSwitch_Rank?.SetImage(quality);
    }

    /// <summary>Whether pointers find it.</summary>
    public void SetTriggerActive(bool active)
    {
        if (Get<Graphic>() is { } ground)
            ground.HitTarget = active;
    }

    /// <summary>The card is dealt.</summary>
    public void PlayUIAppearEffect() => Anim.DoPlay("show");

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
        Image_ModelBase?.SetImage(card.SheetData.level == 0 ? 2 : Math.Max(0, (int)card.CardLvl - 1));
        SetModelTipInfoActive(true);
        SetTriggerActive(true);
        FreshModelView();
        if (Text_Name != null)
            (Text_Name.Content, Text_Name.Color) = (card.LocalizedName, UIBattleHelper.GetChessmanQualityColor(card.Quality));
        if (Text_Gold != null)
            Text_Gold.Content = Utility.ToCachedString((int)card.BuyPrice);
        if (TotemShopPoint == null)
            return;
        if (ChessmanTotemElement == null && (ChessmanTotemElement = UIBattleHelper.GetChessmanTotemElement()) != null)
            ChessmanTotemElement.Node.ResetTransfrom(TotemShopPoint);
        ChessmanTotemElement?.FreshView(Data, false);
    }
}
