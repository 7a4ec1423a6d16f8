namespace Mirevo.Client.Assets;

public partial class SceneObjectPool
{
    /// <summary>Loads the template if need be.</summary>
    /// <returns>False when there is none.</returns>
    public bool CheckTemplate()
    {
        if (!TemplateInited)
            InitTemplate(EngineResLoader.LoadAsset(LoadKey));
        return _template != null;
    }

    /// <summary>Begins to load the template if need be.</summary>
    /// <returns>False while it is on its way.</returns>
    public bool CheckTemplateLoadAsync()
    {
        if (TemplateInited)
            return true;
        if (_resHandle == null)
        {
            _resHandle = EngineResLoader.LoadAssetAsync<Node>(LoadKey);
            _resHandle.IncRef(); // nobody else might hold it until it is there
        }
        if (_resHandle.IsLoading)
            return false;
        InitTemplate(_resHandle.Asset as Node);
        return true;
    }

    public void InitTemplate(Node? template)
    {
        _template = template;
        TemplateInited = true;
        ReleaseHandle();
    }

    /// <summary>Frees what has not been asked for in a while; a pool that often ran short ages slowly.</summary>
    /// <param name="freeTimeCheck">Seconds until parked objects go.</param>
    /// <param name="unloadTimeCheck">Seconds until the template goes, too.</param>
    /// <returns>How many objects went.</returns>
    public int DoAutoFree(float freeTimeCheck, float unloadTimeCheck, int maxFreeCnt)
    {
        if (!TemplateInited)
            return 0;
        var idle = (float)Time.Real - _lasActiionTime;
        if (_allocCnt >= 1)
            idle = idle * _allocCnt / (_allocCnt + 2 * _allocMissCnt);
        if (idle <= freeTimeCheck)
            return 0;
        if (_freeObjQueue.Count > 0)
        {
            var count = Math.Min(_freeObjQueue.Count / 2 + 1, maxFreeCnt);
            AutoFreeNodes(count);
            return count;
        }
        if (idle <= unloadTimeCheck || CheckIsUsing())
            return 0;
        Clear();
        return 1;
    }

    public void AutoFreeNodes(int count)
    {
        for (; count > 0 && _freeObjQueue.Count > 0; count--)
            Discard(_freeObjQueue.PopLast());
    }

    /// <summary>Ends parked objects and forgets the others and the template.</summary>
    public void Clear()
    {
        AutoFreeNodes(_freeObjQueue.Count);
        _usingObjQueue.DeepClear();
        _template = null;
        TemplateInited = false;
        (_allocCnt, _allocMissCnt) = (0, 0);
        ReleaseHandle();
    }

    void ReleaseHandle()
    {
        _resHandle?.DecRef();
        _resHandle = null;
    }
}
