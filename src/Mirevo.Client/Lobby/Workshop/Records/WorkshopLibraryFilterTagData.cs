namespace Mirevo.Client.Lobby;

/// <summary>A mode with its finer filters.</summary>
public class WorkshopLibraryFilterTagData
{
    public WorkshopFilterModeTagData ModeTagData = new();
    public List<WorkshopFilterStrategyTagData> StrategyTagDatas = [];
}
