namespace Mirevo.Client.Framework;

public partial class CEventManager
{
    /// <summary>
    /// Assigns slot numbers, starting with the lowest. Freed ones are reused first. After growing, the new ones are assigned from the highest down.
    /// </summary>
    public class UniqueIndex
    {
        int[] indexes_;
        int alloc_index_;
        int count_;

        public UniqueIndex(int count)
        {
            indexes_ = new int[count];
            for (var i = 0; i < count; i++)
                indexes_[i] = count - 1 - i;
            alloc_index_ = count_ = count;
        }

        public bool CanAlloc => alloc_index_ > 0;

        public int CanAllocCount => alloc_index_;

        public int Count => count_;

        /// <returns>-1 if none is free.</returns>
        public int Alloc() => alloc_index_ == 0 ? -1 : indexes_[--alloc_index_];

        public void Free(int index)
        {
            if (alloc_index_ < indexes_.Length)
                indexes_[alloc_index_++] = index;
        }

        public void Grow(int n)
        {
            Array.Resize(ref indexes_, count_ + n);
            for (var i = 0; i < n; i++)
                indexes_[alloc_index_++] = count_++;
        }

        public void RemoveAll() => alloc_index_ = 0;

        public void Print()
        {
            Console.Write("alloc_index:{0} ", alloc_index_);
            for (var i = 0; i < alloc_index_; i++)
                Console.Write("  {0}", indexes_[i]);
        }
    }
}
