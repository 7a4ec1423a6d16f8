namespace Mirevo.Client.Economy;

public partial class CityRoleCamera
{
    const string PlateFolder = "Role/Plates:", EffectFolder = "Effect/Templates/UI:";
    const string PlateEnd = "_Plate", AwardPlate = "UIPopupAward_Plate", SharePlate = "UISharePicture_Plate";
    const float UsualGlow = .85f;
    const int BestQuality = 6;

    /// <summary>Effects under an item, by quality from 1.</summary>
    static readonly string[] _qualityEffects =
        ["ui_taizi_bai_show", "ui_taizi_lv_show", "ui_taizi_lan_show", "ui_taizi_zi_show", "ui_taizi_cheng_show", "ui_taizi_hong_show"];

    readonly Dictionary<string, Node> _dicPlate = [];

    public IReadOnlyDictionary<string, Node> DicPlate => _dicPlate;

    /// <summary>Places an item on a plate that matches its quality.</summary>
    /// <param name="plateRes">Key of a specific plate; empty for the default.</param>
    public void SetPlateByNmae(string plateName, GoodsData? goodsData, string layer, string plateRes = "", string plateEffect = "")
    {
        var glow = UsualGlow;
        if (goodsData is { ShowTheBase: true } && plateRes == "")
            (plateRes, glow) = PlateFor(goodsData.Type);
        if (goodsData != null && plateRes != "")
        {
            var (hasOwnArt, quality) = (ABHelper.IsInWhiteResByData(goodsData), (int)goodsData.Quality);
            if (plateEffect == "" && quality is >= 1 and <= BestQuality)
                plateEffect = _qualityEffects[quality - 1];
            if (!hasOwnArt && plateEffect != "")
                plateEffect = _qualityEffects[0];
            plateRes += hasOwnArt ? Math.Clamp(quality, 1, BestQuality) : 1;
        }
        SetPlateByNmae(plateName, plateRes, layer, plateEffect, glow);
    }

    /// <summary>Shows only this window's plate, and removes all others with their figures.</summary>
    /// <param name="platPath">Empty for no plate.</param>
    /// <param name="platEffect">Added only to a new plate.</param>
    public void SetPlateByNmae(string plateName, string platPath, string layer, string platEffect, float effectScale)
    {
        var head = HeadOf(plateName);
        for (var i = 0; i < Node.ChildCount; i++)
        {
            var child = Node.Child(i);
            if (!child.Name.StartsWith("UI", StringComparison.Ordinal))
                continue;
            if (!child.Name.EndsWith(PlateEnd, StringComparison.Ordinal))
            {
                if (child.Name == head)
                    child.SetActive(true);
            }
            else if (child.Name == plateName)
            {
                child.SetActive(true);
                Lay(child, platPath, layer, platEffect, effectScale);
            }
            else if (plateName is AwardPlate or SharePlate)
                continue; // they are shown on top of everything else
            else
                child.SetActive(false);
            UpdateCameaAdjust(child, beUpdate: false);
        }
    }

    void Lay(Node place, string platPath, string layer, string platEffect, float effectScale)
    {
        foreach (var old in place.Children)
            if (!IsFigure(old))
                old.SetActive(false);
        if (platPath == "" || !place.ActiveInTree)
            return;
        var resource = PlateFolder + platPath;
        var key = place.Name switch { AwardPlate => AwardPlate, SharePlate => SharePlate + platPath, _ => resource };
        var isNew = !_dicPlate.TryGetValue(key, out var plate) || plate == null;
        if (isNew)
        {
            plate = SceneObjectPoolMgr.Alloc(resource, place);
            if (plate == null)
            {
                Log.Error("No plate " + resource);
                return;
            }
            plate.Name = key;
            _dicPlate[key] = plate;
        }
        plate!.SetActive(true);
        plate.ResetTransfrom(place);
        plate.SetLayer(layer);
        if (!isNew || platEffect == "" || SceneObjectPoolMgr.Alloc(EffectFolder + platEffect, plate) is not { } effect)
            return;
        (effect.LocalScale, effect.Angles) = (new Vector3(effectScale), new Vector3(-90, 0, 0));
        effect.SetLayer(layer);
    }

    static (string Plate, float Glow) PlateFor(ITEMTYPE type) => type switch
    {
        ITEMTYPE.Money or ITEMTYPE.Diamond or ITEMTYPE.DressPiece or ITEMTYPE.GingerbreadMan or ITEMTYPE.DirectMoney =>
            ("Currency_Plate_", UsualGlow),
        ITEMTYPE.ChessPlayerModel => ("ChessPlayer_Plate_", 1),
        ITEMTYPE.Scene => ("ChessBoard_Plate_", UsualGlow),
        ITEMTYPE.HeadPic => ("Avatar_Plate_", UsualGlow),
        ITEMTYPE.ChessEffects => ("DamageEffect_Plate_", UsualGlow),
        ITEMTYPE.Emotion => ("Emotion_Plate_", UsualGlow),
        ITEMTYPE.HeadPicFrame => ("AvatarFrame_Plate_", UsualGlow),
        ITEMTYPE.PersonalBackground => ("", UsualGlow),
        ITEMTYPE.ChatBubble => ("ChatBubble_Plate_", UsualGlow),
        ITEMTYPE.ChessCombineEffect => ("StarupEffect_Plate_", UsualGlow),
        ITEMTYPE.StreakWinTooltip => ("Broadcast_Plate_", UsualGlow),
        ITEMTYPE.RandChest => ("Chest_Plate_", UsualGlow),
        ITEMTYPE.ExperienceCard => ("ExperienceCard_Plate_", UsualGlow),
        ITEMTYPE.ChessSkin => ("PicChess_Plate_", 1),
        ITEMTYPE.ChessPlayerWear => ("Cloth_Plate_", UsualGlow),
        ITEMTYPE.ChessPlayerWeapon => ("Weapon_Plate_", UsualGlow),
        ITEMTYPE.ChessPlayerRide => ("Mount_Plate_", UsualGlow),
        _ => ("Item_Plate_", UsualGlow),
    };
}
