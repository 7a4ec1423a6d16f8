/*
 * Gives every component type it meets a process-wide number and settles where its values are
 * stored. The first use of ComponentInfo<T> builds its Instance, whose base constructor classifies
 * T through StoreOf and appends the object to a shared array. Generic code then reads the static
 * Id and Store, code holding only a Type reaches the same Instance by reflection, and code holding
 * only a number indexes the array.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>What the storage must know of a component type. Found once, for the life of the process.</summary>
abstract class ComponentInfo
{
    static readonly Lock _gate = new();
    static readonly ConcurrentDictionary<Type, ComponentInfo> _byType = new();
    static ComponentInfo[] _all = new ComponentInfo[1]; // id 0 is none

    protected ComponentInfo(Type type, ComponentStore store, int size)
    {
        Type = type;
        Store = store;
        // An empty struct still measures 1 byte in Unsafe.SizeOf, so anything but plain data is
        // set to 0 here and gets no column in the block.
        Size = store == ComponentStore.Plain ? size : 0;
        IsState = typeof(IStateData).IsAssignableFrom(type) || typeof(IStateBuffer).IsAssignableFrom(type)
            || typeof(IStateShared).IsAssignableFrom(type);
        // Number and array slot must agree, hence one lock around both. The array is replaced
        // rather than changed, so Of(int) reads it without locking.
        lock (_gate)
        {
            Number = _all.Length;
            _all = [.. _all, this];
        }
    }

    public Type Type { get; }
    public ComponentStore Store { get; }
    public bool IsState { get; }

    /// <summary>Bytes a row in the chunk's block.</summary>
    public int Size { get; }

    public int Id => Number;

    protected int Number { get; }

    public static ComponentInfo Of(int id) => _all[id];

    public static ComponentInfo Of(Type type) => _byType.GetOrAdd(type, static type =>
        (ComponentInfo)typeof(ComponentInfo<>).MakeGenericType(type)
            .GetField(nameof(ComponentInfo<int>.Instance), BindingFlags.Static | BindingFlags.Public)!.GetValue(null)!);

    public abstract SideColumn NewColumn(int capacity);

    protected static ComponentStore StoreOf<T>()
    {
        var type = typeof(T);
        if (!type.IsValueType)
            return ComponentStore.Side;
        // Asked before the reference check, so a buffer element that holds objects still becomes a
        // Buffer and not a Side.
        if (typeof(IEntityBuffer).IsAssignableFrom(type))
            return ComponentStore.Buffer;
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>())
            return ComponentStore.Side;
        var hasFields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Length > 0;
        return hasFields ? ComponentStore.Plain : ComponentStore.Tag;
    }
}

sealed class ComponentInfo<T> : ComponentInfo
{
    /// <summary>
    /// Must stay above Id and Store: static fields are initialized in textual order, and both read
    /// it.
    /// </summary>
    public static readonly ComponentInfo<T> Instance = new();

    // Read in the hottest paths: the compiler takes them for constants.
    public static new readonly int Id = Instance.Number;
    public static new readonly ComponentStore Store = ((ComponentInfo)Instance).Store;

    ComponentInfo() : base(typeof(T), StoreOf<T>(), Unsafe.SizeOf<T>()) { }

    public override SideColumn NewColumn(int capacity)
        => Store == ComponentStore.Buffer ? new BufferColumn<T>(capacity) : new SideColumn<T>(capacity);
}
