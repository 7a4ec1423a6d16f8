namespace Mirevo.Client.Economy;

/// <summary>
/// Something that the player can take part in, mostly for a while: what the tables say of it, and how far the player is.
/// <see cref="ActivityManager"/> makes it, and tells it what the server sends.
/// </summary>
public abstract partial class CActivity : IDisposable
{
    protected State state;

    Period _shown = Period.Never, _open = Period.Never;

    public enum State { Init = 0, WillOpen = 1, Open = 2, Finished = 3, Closed = 4 }

    /// <summary>Its row. Activities that everybody has always have none.</summary>
    public ActivityGroupData? Ref
    {
        get;
        private set
        {
            field = value;
            (_shown, _open) = value == null
                ? (Period.Never, Period.Never)
                : (Period.Read(value.BeginShowTime, value.EndShowTime), Period.Read(value.BeginTime, value.EndTime));
        }
    }

    /// <summary>Number of its row, or 0.</summary>
    public uint GroupId => Ref?.Id ?? 0;

    /// <summary>Rows of its tasks.</summary>
    public IReadOnlyList<ActivityData> datas { get; private set; } = [];

    public bool disposed { get; private set; }

    public virtual ACTIVITYTYPE AT => (ACTIVITYTYPE)ATType;

    /// <summary>One of <see cref="ActivityType"/>.</summary>
    public virtual int ATType => 0;

    /// <summary>Its page in <see cref="AttachTab"/>; 0 if it has none.</summary>
    public virtual uint AttachType => AttachTab.None;

    public virtual string Name => Ref == null ? "" : Localization.GetCfgText(Ref.TabName);

    /// <summary>The window with its page, one of <see cref="ActivityKind"/>.</summary>
    public virtual int Kind => (int)(Ref?.PageType ?? 0);

    /// <summary>Its class, for links to the page.</summary>
    public string Window => Kind == ActivityKind.BACKFLOW ? nameof(UIHallActivityBackflow) : nameof(UIHallActivity);

    /// <summary>Sprite and text key of the mark on its tab.</summary>
    public virtual string TagIcon => SubscriptType == 0 ? "" : $"Activity_SubscriptType_{SubscriptType}";

    public virtual string TagName => TagIcon;

    public virtual uint SubscriptType => Ref?.SubscriptType ?? 0;

    /// <summary>Lists begin with the lowest.</summary>
    public virtual uint OrderId => Ref?.OrderID ?? 100;

    public virtual string Icon => Ref?.TabIcon ?? "";

    /// <summary>Whether it exists while a store examines this version.</summary>
    public virtual bool CanShowForReview => false;

    public virtual bool IsShow => OpenUI();

    /// <summary>Whether the lobby shows a button for it.</summary>
    public virtual bool IsShow2 => OpenUI();

    public virtual bool ShowATTime => _shown.IsNow;

    /// <summary>Not only shown, but running.</summary>
    public bool IsUnderWay => Running.IsNow;

    public bool IsValid => Now != State.Finished;

    public bool IsOpen => Now == State.Open;

    public bool IsClosed => Now == State.Closed;

    /// <summary>When the player can take part.</summary>
    private protected virtual Period Running => _open;

    /// <summary>Some activities take it from the clock.</summary>
    protected virtual State Now => state;

    /// <summary>Takes its rows.</summary>
    /// <returns>Whether the activity exists for this player.</returns>
    public bool Init(ActivityGroupData group, IReadOnlyList<ActivityData> rows)
    {
        state = State.Init;
        return ReloadTableData(group, rows);
    }

    /// <inheritdoc cref="Init(ActivityGroupData, IReadOnlyList{ActivityData})"/>
    public bool Init() => InitCustom() && InitConfig();

    /// <summary>Its rows have changed.</summary>
    /// <returns>Whether the activity still exists for this player.</returns>
    public virtual bool ReloadTableData(ActivityGroupData group, IReadOnlyList<ActivityData> rows)
    {
        if (!group.Open || !CanShowForReview && HallConnector.TagPackageCheckSkip)
            return false;
        (Ref, datas) = (group, rows);
        ShowActivityLoginPic();
        return Init();
    }

    /// <summary>Whether this edition of the game and this player have it at all.</summary>
    public virtual bool InitCustom() => true;

    /// <returns>Whether it has all the data that it needs.</returns>
    public virtual bool InitConfig() => true;

    /// <summary>Whether the player can see it now.</summary>
    public virtual bool OpenUI() => InitCustom() && ShowATTime;

    /// <summary>Whether something waits to be collected, or wants to be looked at.</summary>
    public virtual bool CheckRedPoint() => IsUnseen;

    /// <summary>Called after a login, and when the activity begins later.</summary>
    public virtual void Login(CSRspLogin rsp) => OnProto(rsp.Activity);

    /// <summary>The player has chosen a country.</summary>
    public virtual void OnCountrySet(CSRspUserCountrySet rsp) { }

    /// <summary>How far the player is in all activities.</summary>
    public void OnProto(CSDTActivity? activity)
    {
        if (Ref != null && activity?.Groups.GetValueOrDefault(Ref.Id) is { } own)
            Take(own);
    }

    /// <summary>How far the player is in this one.</summary>
    protected virtual void Take(CSDTActivityGroup own) { }

    public virtual void UpdateActivityProgress(CSNtfActivityProgress ntf) { }

    public virtual void UpdateActivityTaskUnlock(CSNtfActivityTaskUnlock ntf) { }

    public virtual void UpdateActivityGroup(CSNtfActivityGroup ntf) { }

    public virtual void UpdatePassportActivity(CSNtfPassportOpen ntf) { }

    public virtual void UpdateBuffActivity(CSNtfBuffAct ntf) { }

    public virtual void OnPassDay(CSNtfPassDayBody ntf) { }

    /// <summary>Also forgets the picture of this week.</summary>
    public virtual void OnWeekProto() => ForgetWeeklyPicture();

    /// <summary>Called once, when it ends or another login replaces it.</summary>
    public void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        Dispose(true);
    }

    protected virtual void Dispose(bool disposing) { }

    /// <summary>What can be earned here.</summary>
    protected virtual IEnumerable<Award> Sources => datas.SelectMany(static row => row.Awards);

    /// <summary>Tells where the awards can be earned, while they can.</summary>
    public void UpdateFunSkinData(bool remove)
    {
        var isSource = !remove && OpenUI();
        foreach (var award in Sources)
            if (isSource)
                FunctionSkip.FunSkipData(award, Window, AttachType, Ref?.TabName);
            else
                FunctionSkip.RemoveSkipData(award, Window, AttachType);
    }
}
