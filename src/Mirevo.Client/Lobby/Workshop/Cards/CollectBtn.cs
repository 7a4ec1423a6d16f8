/*
 * Shows whether a map is a favourite and asks WorkshopMgr to switch it on click.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A heart that makes a map a favourite, or no longer.</summary>
public class CollectBtn : Component
{
    public Button Btn;
    public Image Img;

    int _mapId;
    bool _isCollect;

    public void InitUI(int mapId)
    {
        _mapId = mapId;
        UpdataUI();
    }

    public void UpdataUI()
    {
        _isCollect = WorkshopMgr.Instance.IsCollect(_mapId);
        Img.SetSpriteDynamic(_isCollect ? "ui_cygf_shoucang1" : "ui_cygf_shoucang2");
    }

    /// <summary>
    /// Sends the opposite of the state shown and changes nothing here; the picture follows when
    /// UpdataCollectList fires and UpdataUI reads the state again.
    /// </summary>
    public void OnClickCollect() => WorkshopMgr.Instance.ReqMapCollect(_mapId, !_isCollect);

    protected override void HookWake()
    {
        Btn.OnClick.Add(OnClickCollect);
        When(WorkshopMgr.Instance.UpdataCollectList, UpdataUI);
    }
}
