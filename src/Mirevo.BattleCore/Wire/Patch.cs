/*
 * Encodes how one native value differs from another and applies that difference to a copy of the
 * old value. Write walks both values by their NativeType and puts, for each changed part, its
 * number plus one and then its own difference, with 0 as the end mark; Apply follows the same walk
 * while reading. The message names no types and no old contents, so both sides must use the same
 * type description and start from equal values. Parts that turn out unchanged are taken back with
 * CutTo.
 */
using Mirevo.BattleCore.Native;

namespace Mirevo.BattleCore;

/// <summary>
/// The difference between two values of one native type: for records and arrays the numbers of changed parts with the parts'
/// own differences, for lists and maps their new length first.
/// </summary>
static unsafe class Patch
{
    // Far above any match; a forged message must not make a client allocate without bound.
    const int MostElements = 1 << 14;
    /// <summary>
    /// Budget in bytes for elements added during one outer Apply, shared by all nested lists; the
    /// count limit alone would let lists within lists multiply.
    /// </summary>
    const int MostMemory = 1 << 23;

    /// <summary>Writes what turns the old value into the new one. False, and nothing written, when they are equal.</summary>
    public static bool Write(WireWriter to, NativeType type, byte* old, byte* now)
    {
        // Only a quick way out: values whose bytes differ can still prove equal part by part,
        // which the flag below finds out.
        if (type.SameBytes(old, now))
            return false;
        if (type.Kind == NativeKind.Plain)
        {
            if (type.Size == sizeof(int))
                to.Put(*(int*)now);
            else
                to.Put(new ReadOnlySpan<byte>(now, type.Size));
            return true;
        }

        var begin = to.Length;
        var changed = false;
        if (type.Kind == NativeKind.Record)
        {
            for (var i = 0; i < type.Fields.Length; i++)
                changed |= WritePart(to, i, type.Fields[i].Type, old + type.Fields[i].Offset, now + type.Fields[i].Offset);
        }
        else
        {
            var (before, after) = (type.Part(old), type.Part(now));
            if (type.Kind != NativeKind.Array)
                to.Put(after.Count);
            // A shorter list may have no changed element, yet must be sent: from 1, 2, 3 to 1, 2
            // writes the count 2 and then the end mark.
            changed = before.Count != after.Count;
            var size = type.Element!.Size;
            // Elements past the old length are compared with a zeroed one, because Resize clears
            // what it adds. An added element that is all zero therefore costs nothing in the
            // message.
            var nothing = stackalloc byte[after.Count > before.Count ? size : 0];
            new Span<byte>(nothing, after.Count > before.Count ? size : 0).Clear();
            for (var i = 0; i < after.Count; i++)
            {
                var was = i < before.Count ? before.Items + (long)i * size : nothing;
                changed |= WritePart(to, i, type.Element, was, after.Items + (long)i * size);
            }
        }
        if (changed)
            to.Put(0);
        else
            to.CutTo(begin);
        return changed;
    }

    /// <exception cref="InvalidDataException">The bytes do not fit the type. The value is then half changed: patch a copy.</exception>
    public static void Apply(ref WireReader from, NativeType type, byte* value)
    {
        var memory = MostMemory;
        Apply(ref from, type, value, ref memory);
    }

    static bool WritePart(WireWriter to, int number, NativeType type, byte* old, byte* now)
    {
        var begin = to.Length;
        // The number goes out before it is known whether the part differs, and is cut off again if
        // not. Plus one keeps 0 free for the end mark.
        to.Put(number + 1);
        if (Write(to, type, old, now))
            return true;
        to.CutTo(begin);
        return false;
    }

    static void Apply(ref WireReader from, NativeType type, byte* value, ref int memory)
    {
        switch (type.Kind)
        {
            case NativeKind.Plain when type.Size == sizeof(int):
                *(int*)value = from.Take();
                return;
            case NativeKind.Plain:
                from.TakeBytes(type.Size).CopyTo(new Span<byte>(value, type.Size));
                return;
            case NativeKind.Record:
                while (from.Take(type.Fields.Length) is > 0 and var number)
                    Apply(ref from, type.Fields[number - 1].Type, value + type.Fields[number - 1].Offset, ref memory);
                return;
        }

        if (type.Kind != NativeKind.Array)
            Resize(type, (NativeList*)value, from.Take(MostElements), ref memory);
        // Taken after Resize, so that count and address are those of the resized list.
        var part = type.Part(value);
        while (from.Take(part.Count) is > 0 and var number)
            Apply(ref from, type.Element!, part.Items + (long)(number - 1) * type.Element!.Size, ref memory);
        // Only checked once all parts are in, since keys may be out of order between two changes.
        if (type.Kind == NativeKind.Map)
            CheckOrder(type, value);
    }

    static void Resize(NativeType type, NativeList* list, int count, ref int memory)
    {
        if (count < list->Count)
        {
            ListOperations.RemoveRange(type, list, count, list->Count - count);
            return;
        }
        var size = type.Element!.Size;
        var added = (long)(count - list->Count) * size;
        // Checked before Grow, so a refused count allocates nothing. The product is a long, and
        // fits an int once it is within the budget.
        if (added > memory)
            throw WireReader.Fault("more content than a match can have");
        memory -= (int)added;
        list->Grow(count, size);
        new Span<byte>(list->Items + (long)list->Count * size, (int)added).Clear();
        list->Count = count;
    }

    static void CheckOrder(NativeType type, byte* map)
    {
        // Keys must rise strictly; a duplicate such as 3, 3 is refused as well.
        for (var i = 1; i < ((NativeList*)map)->Count; i++)
            if (MapOperations.KeyAt(type, map, i - 1) >= MapOperations.KeyAt(type, map, i))
                throw WireReader.Fault("keys out of order");
    }
}
