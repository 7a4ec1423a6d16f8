namespace Mirevo.Client.Lobby;

/// <summary>What lists show of a player's map. Empty until the catalogue has answered; later changes arrive in the same object.</summary>
public class WorkshopMapBaseData
{
    public int Id;
    public float Version;
    public string Name = "";
    public WorkshopMapTagInfo[] TagDatas = [];
    public string CoverImgUrl = "";

    /// <summary>Players at the moment.</summary>
    public int CurrentNum;

    /// <summary>A <see cref="TagType"/>, or 0.</summary>
    public int Popular;

    /// <summary>Players who have it among their favourites.</summary>
    public int CollectionNum;

    /// <summary>0 to 5 stars.</summary>
    public float Score;

    public bool Online;
    public bool Open = true;
    public long ReviewTime;
    public long UpdatedTime;
    public MapLangugeType LangType;
    public SubModeInfo[] WorkshopSubModeDatas = [];
}
