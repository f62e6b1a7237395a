namespace Kroxy.Social;

using BannerType = KroxyTopPanelFriendStatus.BannerType;

/// <summary>A piece of news about a friend.</summary>
sealed record BannerInfo(int _Uid, string _Alias, BannerType _BannerType);

/// <summary>The news that waits for the banner, oldest first; of each friend only the latest.</summary>
sealed class BannerQueue
{
    readonly List<BannerInfo> m_vWaiting = [];

    public void Add(BannerInfo news)
    {
        m_vWaiting.RemoveAll(waiting => waiting._Uid == news._Uid);
        m_vWaiting.Add(news);
    }

    /// <summary>Takes back all news of this kind, but for that of one friend.</summary>
    public void Drop(BannerType type, int exceptOf = 0) =>
        m_vWaiting.RemoveAll(waiting => waiting._BannerType == type && waiting._Uid != exceptOf);

    public void Clear() => m_vWaiting.Clear();

    public BannerInfo? Take()
    {
        if (m_vWaiting is not [var oldest, ..]) return null;
        m_vWaiting.RemoveAt(0);
        return oldest;
    }
}
