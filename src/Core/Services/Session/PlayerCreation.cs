using System.Text.Json;
using Kroxy.Wire;

namespace Kroxy.Services;

/// <summary>Keeps asking the server for a new player until there is an id.</summary>
sealed class PlayerCreation : Component
{
    const float SecondsBetweenTries = 5;

    TNetTransporter? m_pRequest;

    public void Start()
    {
        Stop();
        StartRoutine(CreatePlayer());
    }

    /// <summary>An answer that is still on its way is ignored.</summary>
    public void Stop()
    {
        m_pRequest?.ClearOnCompleteHandler();
        m_pRequest = null;
        StopAllRoutines();
    }

    IEnumerator<Wait> CreatePlayer()
    {
        while (HerokuSessionManager.HerokuId == 0)
        {
            if (SystemManager.IsInternetConnection && HerokuSessionManager.IsIdChecked)
                m_pRequest ??= NetTransporter.SendData("create_player", "{}", EvPlayerCreated);
            yield return m_pRequest is null ? Wait.NextFrame : Wait.Seconds(SecondsBetweenTries);
        }
    }

    void EvPlayerCreated(TNetTransporter transporter, bool ok, string? body)
    {
        m_pRequest = null;
        // A sign-in may have brought the account's own id meanwhile, and that one holds.
        if (!TNetTransporter.IsAccepted(ok, body) || HerokuSessionManager.HerokuId != 0) return;
        try
        {
            HerokuSessionManager.HerokuId = Math.Max(0, Envelope.Read<PlayerId>(body).Uid);
            if (SaveGame.IsSaveExists) HerokuLeaderboards.SetAlias(SaveGame.File._PlayerName);
            HerokuLeaderboards.GetScore(HerokuSessionManager.HerokuId);
            HerokuSessionManager.StartSocket();
        }
        catch (JsonException failure)
        {
            Log.Exception(failure, this);
        }
    }
}
