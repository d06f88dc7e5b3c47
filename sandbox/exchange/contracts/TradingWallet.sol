// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

interface Asset {
    function transfer(address to, uint256 value) external returns (bool);
    function transferFrom(address from, address to, uint256 value) external returns (bool);
}

/// Knows the versions of the logic that trading wallets run.
contract WalletConnector {
    address public latestLogic_;
    uint256 public latestVersion_;
    mapping(uint256 => address) public logicVersions_;
    /// Lets the next upgrades fail.
    bool public refusesUpgrades;

    function addLogicVersion(address logic) external {
        latestVersion_ += 1;
        latestLogic_ = logic;
        logicVersions_[latestVersion_] = logic;
    }

    function refuseUpgrades(bool refuses) external {
        refusesUpgrades = refuses;
    }
}

/// A version of the logic. The wallets of the sandbox only name it.
contract Logic {}

/// Holds what a user trades. The zero address stands for Ether.
contract TradingWallet {
    address public immutable owner_;
    WalletConnector private immutable connector;
    address public exchange_;
    address public logic_;

    constructor(address owner, WalletConnector _connector) {
        owner_ = owner;
        connector = _connector;
        exchange_ = msg.sender;
        logic_ = _connector.latestLogic_();
    }

    modifier onlyOwner() {
        require(msg.sender == owner_, "Only the owner may do this");
        _;
    }

    receive() external payable {}

    function depositEther() external payable {}

    function depositERC20Token(address token, uint256 amount) external returns (bool) {
        return Asset(token).transferFrom(msg.sender, address(this), amount);
    }

    function withdraw(address token, uint256 amount) external onlyOwner returns (bool) {
        give(token, amount, payable(owner_));
        return true;
    }

    /// The exchange takes what its owner has sold.
    function pay(address token, uint256 amount, address payable to) external {
        require(msg.sender == exchange_, "Only the exchange may do this");
        give(token, amount, to);
    }

    function updateExchange(address exchange) external onlyOwner returns (bool) {
        require(!connector.refusesUpgrades(), "No upgrade today");
        exchange_ = exchange;
        return true;
    }

    function updateLogic(uint256 version) external onlyOwner returns (bool) {
        require(!connector.refusesUpgrades(), "No upgrade today");
        logic_ = connector.logicVersions_(version);
        return true;
    }

    function give(address token, uint256 amount, address payable to) private {
        if (token == address(0)) {
            (bool sent, ) = to.call{value: amount}("");
            require(sent, "The Ether was not taken");
        } else {
            require(Asset(token).transfer(to, amount), "The token was not paid");
        }
    }
}
